import aperture from 'lucide/dist/esm/icons/aperture.mjs';
import arrowDownToLine from 'lucide/dist/esm/icons/arrow-down-to-line.mjs';
import arrowLeftRight from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import arrowUpFromLine from 'lucide/dist/esm/icons/arrow-up-from-line.mjs';
import atSign from 'lucide/dist/esm/icons/at-sign.mjs';
import bell from 'lucide/dist/esm/icons/bell.mjs';
import box from 'lucide/dist/esm/icons/box.mjs';
import calendarCheck from 'lucide/dist/esm/icons/calendar-check.mjs';
import calendarDays from 'lucide/dist/esm/icons/calendar-days.mjs';
import camera from 'lucide/dist/esm/icons/camera.mjs';
import check from 'lucide/dist/esm/icons/check.mjs';
import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import chevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs';
import chevronRight from 'lucide/dist/esm/icons/chevron-right.mjs';
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs';
import chevronsDown from 'lucide/dist/esm/icons/chevrons-down.mjs';
import chevronsUp from 'lucide/dist/esm/icons/chevrons-up.mjs';
import circle from 'lucide/dist/esm/icons/circle.mjs';
import circleCheck from 'lucide/dist/esm/icons/circle-check.mjs';
import circleDollarSign from 'lucide/dist/esm/icons/circle-dollar-sign.mjs';
import circleEllipsis from 'lucide/dist/esm/icons/circle-ellipsis.mjs';
import circleExclamationPoint from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import circleMinus from 'lucide/dist/esm/icons/circle-minus.mjs';
import circlePlus from 'lucide/dist/esm/icons/circle-plus.mjs';
import circleQuestionMark from 'lucide/dist/esm/icons/circle-question-mark.mjs';
import circleX from 'lucide/dist/esm/icons/circle-x.mjs';
import clipboardList from 'lucide/dist/esm/icons/clipboard-list.mjs';
import clock from 'lucide/dist/esm/icons/clock.mjs';
import copy from 'lucide/dist/esm/icons/copy.mjs';
import crown from 'lucide/dist/esm/icons/crown.mjs';
import deleteKey from 'lucide/dist/esm/icons/delete.mjs';
import ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs';
import equal from 'lucide/dist/esm/icons/equal.mjs';
import eye from 'lucide/dist/esm/icons/eye.mjs';
import eyeOff from 'lucide/dist/esm/icons/eye-off.mjs';
import faceSlightlySmiling from 'lucide/dist/esm/icons/face-slightly-smiling.mjs';
import fileText from 'lucide/dist/esm/icons/file-text.mjs';
import flame from 'lucide/dist/esm/icons/flame.mjs';
import funnel from 'lucide/dist/esm/icons/funnel.mjs';
import gamepad2 from 'lucide/dist/esm/icons/gamepad-2.mjs';
import gift from 'lucide/dist/esm/icons/gift.mjs';
import handCoins from 'lucide/dist/esm/icons/hand-coins.mjs';
import headphones from 'lucide/dist/esm/icons/headphones.mjs';
import headset from 'lucide/dist/esm/icons/headset.mjs';
import house from 'lucide/dist/esm/icons/house.mjs';
import image from 'lucide/dist/esm/icons/image.mjs';
import info from 'lucide/dist/esm/icons/info.mjs';
import keyRound from 'lucide/dist/esm/icons/key-round.mjs';
import landmark from 'lucide/dist/esm/icons/landmark.mjs';
import layoutGrid from 'lucide/dist/esm/icons/layout-grid.mjs';
import link from 'lucide/dist/esm/icons/link.mjs';
import listChecks from 'lucide/dist/esm/icons/list-checks.mjs';
import lock from 'lucide/dist/esm/icons/lock.mjs';
import mail from 'lucide/dist/esm/icons/mail.mjs';
import medal from 'lucide/dist/esm/icons/medal.mjs';
import menu from 'lucide/dist/esm/icons/menu.mjs';
import messageCircle from 'lucide/dist/esm/icons/message-circle.mjs';
import messagesSquare from 'lucide/dist/esm/icons/messages-square.mjs';
import minus from 'lucide/dist/esm/icons/minus.mjs';
import network from 'lucide/dist/esm/icons/network.mjs';
import pencil from 'lucide/dist/esm/icons/pencil.mjs';
import percent from 'lucide/dist/esm/icons/percent.mjs';
import piggyBank from 'lucide/dist/esm/icons/piggy-bank.mjs';
import play from 'lucide/dist/esm/icons/play.mjs';
import plus from 'lucide/dist/esm/icons/plus.mjs';
import qrCode from 'lucide/dist/esm/icons/qr-code.mjs';
import receiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import rotateCw from 'lucide/dist/esm/icons/rotate-cw.mjs';
import search from 'lucide/dist/esm/icons/search.mjs';
import settings from 'lucide/dist/esm/icons/settings.mjs';
import shield from 'lucide/dist/esm/icons/shield.mjs';
import shieldCheck from 'lucide/dist/esm/icons/shield-check.mjs';
import shoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import smartphone from 'lucide/dist/esm/icons/smartphone.mjs';
import spade from 'lucide/dist/esm/icons/spade.mjs';
import star from 'lucide/dist/esm/icons/star.mjs';
import tennisBall from 'lucide/dist/esm/icons/tennis-ball.mjs';
import ticket from 'lucide/dist/esm/icons/ticket.mjs';
import ticketPercent from 'lucide/dist/esm/icons/ticket-percent.mjs';
import trash from 'lucide/dist/esm/icons/trash.mjs';
import trendingUp from 'lucide/dist/esm/icons/trending-up.mjs';
import triangleExclamationPoint from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import trophy from 'lucide/dist/esm/icons/trophy.mjs';
import undo2 from 'lucide/dist/esm/icons/undo-2.mjs';
import userCog from 'lucide/dist/esm/icons/user-cog.mjs';
import userRound from 'lucide/dist/esm/icons/user-round.mjs';
import userRoundPlus from 'lucide/dist/esm/icons/user-round-plus.mjs';
import usersRound from 'lucide/dist/esm/icons/users-round.mjs';
import volume2 from 'lucide/dist/esm/icons/volume-2.mjs';
import volumeX from 'lucide/dist/esm/icons/volume-x.mjs';
import wallet from 'lucide/dist/esm/icons/wallet.mjs';
import x from 'lucide/dist/esm/icons/x.mjs';

/** Lucide's drawings by their Lucide names. Each is imported by itself: its main entry would bring some 2,500. */
export const lineIcons = {
  aperture,
  'arrow-down-to-line': arrowDownToLine,
  'arrow-left-right': arrowLeftRight,
  'arrow-up-from-line': arrowUpFromLine,
  'at-sign': atSign,
  bell,
  box,
  'calendar-check': calendarCheck,
  'calendar-days': calendarDays,
  camera,
  check,
  'chevron-down': chevronDown,
  'chevron-left': chevronLeft,
  'chevron-right': chevronRight,
  'chevron-up': chevronUp,
  'chevrons-down': chevronsDown,
  'chevrons-up': chevronsUp,
  circle,
  'circle-check': circleCheck,
  'circle-dollar-sign': circleDollarSign,
  'circle-ellipsis': circleEllipsis,
  'circle-exclamation-point': circleExclamationPoint,
  'circle-minus': circleMinus,
  'circle-plus': circlePlus,
  'circle-question-mark': circleQuestionMark,
  'circle-x': circleX,
  'clipboard-list': clipboardList,
  clock,
  copy,
  crown,
  delete: deleteKey,
  ellipsis,
  equal,
  eye,
  'eye-off': eyeOff,
  'face-slightly-smiling': faceSlightlySmiling,
  'file-text': fileText,
  flame,
  funnel,
  'gamepad-2': gamepad2,
  gift,
  'hand-coins': handCoins,
  headphones,
  headset,
  house,
  image,
  info,
  'key-round': keyRound,
  landmark,
  'layout-grid': layoutGrid,
  link,
  'list-checks': listChecks,
  lock,
  mail,
  medal,
  menu,
  'message-circle': messageCircle,
  'messages-square': messagesSquare,
  minus,
  network,
  pencil,
  percent,
  'piggy-bank': piggyBank,
  play,
  plus,
  'qr-code': qrCode,
  'receipt-text': receiptText,
  'rotate-cw': rotateCw,
  search,
  settings,
  shield,
  'shield-check': shieldCheck,
  'shopping-cart': shoppingCart,
  smartphone,
  spade,
  star,
  'tennis-ball': tennisBall,
  ticket,
  'ticket-percent': ticketPercent,
  trash,
  'trending-up': trendingUp,
  'triangle-exclamation-point': triangleExclamationPoint,
  trophy,
  'undo-2': undo2,
  'user-cog': userCog,
  'user-round': userRound,
  'user-round-plus': userRoundPlus,
  'users-round': usersRound,
  'volume-2': volume2,
  'volume-x': volumeX,
  wallet,
  x,
};
