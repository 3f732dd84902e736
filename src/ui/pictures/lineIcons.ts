import { __iconData as arrowDownToLine } from 'lucide-react-native/icons/arrow-down-to-line';
import { __iconData as arrowLeftRight } from 'lucide-react-native/icons/arrow-left-right';
import { __iconData as arrowUpFromLine } from 'lucide-react-native/icons/arrow-up-from-line';
import { __iconData as bell } from 'lucide-react-native/icons/bell';
import { __iconData as box } from 'lucide-react-native/icons/box';
import { __iconData as calendarCheck } from 'lucide-react-native/icons/calendar-check';
import { __iconData as calendarDays } from 'lucide-react-native/icons/calendar-days';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as chevronDown } from 'lucide-react-native/icons/chevron-down';
import { __iconData as chevronLeft } from 'lucide-react-native/icons/chevron-left';
import { __iconData as chevronRight } from 'lucide-react-native/icons/chevron-right';
import { __iconData as chevronUp } from 'lucide-react-native/icons/chevron-up';
import { __iconData as circle } from 'lucide-react-native/icons/circle';
import { __iconData as circleCheck } from 'lucide-react-native/icons/circle-check';
import { __iconData as circleDollarSign } from 'lucide-react-native/icons/circle-dollar-sign';
import { __iconData as circleEllipsis } from 'lucide-react-native/icons/circle-ellipsis';
import { __iconData as circleExclamationPoint } from 'lucide-react-native/icons/circle-exclamation-point';
import { __iconData as circlePlus } from 'lucide-react-native/icons/circle-plus';
import { __iconData as circleQuestionMark } from 'lucide-react-native/icons/circle-question-mark';
import { __iconData as circleX } from 'lucide-react-native/icons/circle-x';
import { __iconData as clipboardList } from 'lucide-react-native/icons/clipboard-list';
import { __iconData as clock } from 'lucide-react-native/icons/clock';
import { __iconData as copy } from 'lucide-react-native/icons/copy';
import { __iconData as crown } from 'lucide-react-native/icons/crown';
import { __iconData as deleteKey } from 'lucide-react-native/icons/delete';
import { __iconData as ellipsis } from 'lucide-react-native/icons/ellipsis';
import { __iconData as eye } from 'lucide-react-native/icons/eye';
import { __iconData as eyeOff } from 'lucide-react-native/icons/eye-off';
import { __iconData as fileText } from 'lucide-react-native/icons/file-text';
import { __iconData as flame } from 'lucide-react-native/icons/flame';
import { __iconData as funnel } from 'lucide-react-native/icons/funnel';
import { __iconData as gamepad2 } from 'lucide-react-native/icons/gamepad-2';
import { __iconData as gift } from 'lucide-react-native/icons/gift';
import { __iconData as handCoins } from 'lucide-react-native/icons/hand-coins';
import { __iconData as headphones } from 'lucide-react-native/icons/headphones';
import { __iconData as headset } from 'lucide-react-native/icons/headset';
import { __iconData as house } from 'lucide-react-native/icons/house';
import { __iconData as image } from 'lucide-react-native/icons/image';
import { __iconData as info } from 'lucide-react-native/icons/info';
import { __iconData as keyRound } from 'lucide-react-native/icons/key-round';
import { __iconData as layoutGrid } from 'lucide-react-native/icons/layout-grid';
import { __iconData as link } from 'lucide-react-native/icons/link';
import { __iconData as listChecks } from 'lucide-react-native/icons/list-checks';
import { __iconData as lock } from 'lucide-react-native/icons/lock';
import { __iconData as mail } from 'lucide-react-native/icons/mail';
import { __iconData as medal } from 'lucide-react-native/icons/medal';
import { __iconData as messageCircle } from 'lucide-react-native/icons/message-circle';
import { __iconData as messagesSquare } from 'lucide-react-native/icons/messages-square';
import { __iconData as minus } from 'lucide-react-native/icons/minus';
import { __iconData as network } from 'lucide-react-native/icons/network';
import { __iconData as pencil } from 'lucide-react-native/icons/pencil';
import { __iconData as percent } from 'lucide-react-native/icons/percent';
import { __iconData as piggyBank } from 'lucide-react-native/icons/piggy-bank';
import { __iconData as play } from 'lucide-react-native/icons/play';
import { __iconData as plus } from 'lucide-react-native/icons/plus';
import { __iconData as qrCode } from 'lucide-react-native/icons/qr-code';
import { __iconData as receiptText } from 'lucide-react-native/icons/receipt-text';
import { __iconData as rotateCw } from 'lucide-react-native/icons/rotate-cw';
import { __iconData as search } from 'lucide-react-native/icons/search';
import { __iconData as settings } from 'lucide-react-native/icons/settings';
import { __iconData as shield } from 'lucide-react-native/icons/shield';
import { __iconData as shieldCheck } from 'lucide-react-native/icons/shield-check';
import { __iconData as shoppingCart } from 'lucide-react-native/icons/shopping-cart';
import { __iconData as smartphone } from 'lucide-react-native/icons/smartphone';
import { __iconData as spade } from 'lucide-react-native/icons/spade';
import { __iconData as star } from 'lucide-react-native/icons/star';
import { __iconData as tennisBall } from 'lucide-react-native/icons/tennis-ball';
import { __iconData as ticket } from 'lucide-react-native/icons/ticket';
import { __iconData as ticketPercent } from 'lucide-react-native/icons/ticket-percent';
import { __iconData as trash } from 'lucide-react-native/icons/trash';
import { __iconData as trendingUp } from 'lucide-react-native/icons/trending-up';
import { __iconData as triangleExclamationPoint } from 'lucide-react-native/icons/triangle-exclamation-point';
import { __iconData as trophy } from 'lucide-react-native/icons/trophy';
import { __iconData as userCog } from 'lucide-react-native/icons/user-cog';
import { __iconData as userRound } from 'lucide-react-native/icons/user-round';
import { __iconData as usersRound } from 'lucide-react-native/icons/users-round';
import { __iconData as volume2 } from 'lucide-react-native/icons/volume-2';
import { __iconData as wallet } from 'lucide-react-native/icons/wallet';
import { __iconData as x } from 'lucide-react-native/icons/x';

/** Lucide's drawings by their Lucide names. Each is imported by itself: its main entry would bring some 2,500. */
export const lineIcons = {
  'arrow-down-to-line': arrowDownToLine.node,
  'arrow-left-right': arrowLeftRight.node,
  'arrow-up-from-line': arrowUpFromLine.node,
  bell: bell.node,
  box: box.node,
  'calendar-check': calendarCheck.node,
  'calendar-days': calendarDays.node,
  camera: camera.node,
  check: check.node,
  'chevron-down': chevronDown.node,
  'chevron-left': chevronLeft.node,
  'chevron-right': chevronRight.node,
  'chevron-up': chevronUp.node,
  circle: circle.node,
  'circle-check': circleCheck.node,
  'circle-dollar-sign': circleDollarSign.node,
  'circle-ellipsis': circleEllipsis.node,
  'circle-exclamation-point': circleExclamationPoint.node,
  'circle-plus': circlePlus.node,
  'circle-question-mark': circleQuestionMark.node,
  'circle-x': circleX.node,
  'clipboard-list': clipboardList.node,
  clock: clock.node,
  copy: copy.node,
  crown: crown.node,
  delete: deleteKey.node,
  ellipsis: ellipsis.node,
  eye: eye.node,
  'eye-off': eyeOff.node,
  'file-text': fileText.node,
  flame: flame.node,
  funnel: funnel.node,
  'gamepad-2': gamepad2.node,
  gift: gift.node,
  'hand-coins': handCoins.node,
  headphones: headphones.node,
  headset: headset.node,
  house: house.node,
  image: image.node,
  info: info.node,
  'key-round': keyRound.node,
  'layout-grid': layoutGrid.node,
  link: link.node,
  'list-checks': listChecks.node,
  lock: lock.node,
  mail: mail.node,
  medal: medal.node,
  'message-circle': messageCircle.node,
  'messages-square': messagesSquare.node,
  minus: minus.node,
  network: network.node,
  pencil: pencil.node,
  percent: percent.node,
  'piggy-bank': piggyBank.node,
  play: play.node,
  plus: plus.node,
  'qr-code': qrCode.node,
  'receipt-text': receiptText.node,
  'rotate-cw': rotateCw.node,
  search: search.node,
  settings: settings.node,
  shield: shield.node,
  'shield-check': shieldCheck.node,
  'shopping-cart': shoppingCart.node,
  smartphone: smartphone.node,
  spade: spade.node,
  star: star.node,
  'tennis-ball': tennisBall.node,
  ticket: ticket.node,
  'ticket-percent': ticketPercent.node,
  trash: trash.node,
  'trending-up': trendingUp.node,
  'triangle-exclamation-point': triangleExclamationPoint.node,
  trophy: trophy.node,
  'user-cog': userCog.node,
  'user-round': userRound.node,
  'users-round': usersRound.node,
  'volume-2': volume2.node,
  wallet: wallet.node,
  x: x.node,
};
