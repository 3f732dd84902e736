/*
 * Builds the row of shortcut tiles from the login state and the site configuration. Recharge and
 * trial first wait for userKnown and only then read the auth flags, so a tap during startup is
 * judged by the settled session. The hall's tile carries a ref from the parent, which lets other
 * blocks find it on the screen.
 */
import { observer } from 'mobx-react-lite';
import { takeTrial } from '@/account/login/takeTrial';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { contactService } from '@/app/session/contactService';
import { hallNameOf } from '@/app/session/siteConfig';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { type Tile, TileGrid } from '@/ui/lists/TileGrid';
import { userKnown } from '../shared/openGame';

/** The ways that are taken most. The chat hall takes the place of the trial, or stands beside it, for whoever is in. */
function getNavigator(hallName: string, hallStatus: number, isLogin: boolean, hallEntry: Tile['ref']): Tile[] {
  // A visitor sees the trial whatever the status. For a user, status 0 gives the trial alone, 1
  // the hall alone, and another number such as 2 gives both.
  const offersTrial = !isLogin || hallStatus !== 1;
  const offersHall = isLogin && hallStatus !== 0;
  return [
    { label: '存款充值', icon: 'wallet', onPress: recharge },
    ...(offersTrial ? [{ label: '免费试玩', icon: 'gamepad-2', onPress: playFree } as const] : []),
    ...(offersHall
      ? [{ label: hallName, icon: 'messages-square', ref: hallEntry, onPress: () => navigate('ChatLobby') } as const]
      : []),
    { label: '优惠活动', icon: 'gift', onPress: () => navigate('ActivityList') },
    { label: '联系客服', icon: 'headset', onPress: contactService },
  ];
}

async function recharge() {
  await userKnown();
  if (!auth.isLogin) showToast('请先登录!');
  else if (auth.isGuest) showToast('试玩账号不能操作此功能!');
  else navigate('Recharge');
}

async function playFree() {
  await userKnown();
  if (auth.isGuest) {
    showToast('您正在使用的是试玩账号!');
    return;
  }
  // Only a user with a formal account is asked, because the trial takes the place of his session;
  // a visitor goes straight on.
  const question = { title: '您当前正在使用正式账号,确定进入试玩?', text4ok: '确认', text4cancel: '点错了' };
  if (auth.isLogin && !(await showConfirm(question))) return;
  await takeTrial();
}

export const Shortcuts = observer(function Shortcuts({ hallEntry }: { hallEntry: Tile['ref'] }) {
  const { isLogin, siteConfig } = useStores().auth;
  // A missing or unreadable status becomes 0, which means no hall.
  const hallStatus = Number(siteConfig.interactivehallStatus) || 0;
  const tiles = getNavigator(hallNameOf(siteConfig), hallStatus, isLogin, hallEntry);
  // As many columns as tiles, four or five, keeps them all in one row.
  return <TileGrid discs tiles={tiles} columns={tiles.length} />;
});
