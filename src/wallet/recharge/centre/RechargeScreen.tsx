import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { useIsBack, useReturn } from '@/app/navigation/useReturn';
import { useNewSession } from '@/app/navigation/useVisit';
import { auth } from '@/app/session/auth';
import { tellFailure } from '@/app/session/tellFailure';
import { platformName } from '@/platform/platformName';
import { RefreshSpinner } from '@/ui/controls/RefreshSpinner';
import { hinted } from '@/ui/dialogs/hinted';
import { Row } from '@/ui/lists/Row';
import { UserPicture } from '@/ui/pictures/Disc';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { PayoutPicture } from '@/wallet/payout/PayoutPicture';
import { walletStores } from '@/wallet/stores';
import type { RechargeGroup } from '../merchant';
import { showNotice } from '../notices';
import { Heading, RechargeHeader, RechargeTipsBar } from '../parts';
import { recharge } from '../rechargeStore';
import { useOwnCoupon } from '../useOwnCoupon';

const loadGroups = () => recharge.getTypeList({ terminal: platformName });

const isNeedToShowBindModal = ({ checkUserBank }: RechargeGroup) =>
  !auth.isSpecialUser && isOn(checkUserBank) && !isOn(auth.user.isBindBank);

async function openGroup(group: RechargeGroup) {
  const isOnTop = watchTop();
  // Only the server's answer of now can say that he has none: he may have bound one on another phone.
  const answer = isNeedToShowBindModal(group) ? await hinted(auth.refresh()) : undefined;
  if (!isOnTop()) return;
  if (answer && !answer.ok) return tellFailure(answer.error);
  if (isNeedToShowBindModal(group)) {
    return showNotice({
      text: '未绑定银行卡，请确认绑定再进行此充值方式',
      close: '我知道了',
      lead: { text: '去绑定', onPress: () => navigate('BankCard', { isFromRecharge: true }) },
    });
  }
  recharge.updateSelectedRechargeGroup(group);
  navigate('MerchantList', { groupId: group.groupId, groupName: group.groupName });
}

/** Where every deposit begins. */
export const RechargeScreen = observer(function RechargeScreen() {
  const groups = useStores(walletStores).recharge.rechargeTypeList;
  const { state, retry } = useLoad(loadGroups);
  useOwnCoupon();
  useReturn(() => {
    recharge.resetSelectedMerchant();
    recharge.resetSelectedRechargeGroup();
  });
  useNewSession(() => auth.isLogin && retry());

  return (
    <Screen header={<RechargeHeader title="充值中心" withRecords />}>
      <RechargeTipsBar message="部分支付渠道充值金额随机1位小数，请在付款时确认" />
      <Player />
      <Heading>请选择充值类型</Heading>
      {state === 'loading' ? (
        <LoadingView />
      ) : state === 'failed' ? (
        <FailedView onRetry={retry} />
      ) : groups.length === 0 ? (
        <EmptyView />
      ) : (
        groups.map((group, place) => (
          <Row
            key={group.groupId}
            picture={<PayoutPicture uri={group.image} size={30} />}
            title={group.groupName ?? ''}
            note={group.description ?? ''}
            line={place < groups.length - 1}
            onPress={() => openGroup(group)}
          />
        ))
      )}
    </Screen>
  );
});

const Player = observer(function Player() {
  const { user, isLogin, refreshBalance } = useStores().auth;
  const isBack = useIsBack();
  return (
    <View style={styles.player}>
      <UserPicture uri={user.userPic} />
      <View style={styles.texts}>
        <Txt size={16} bold lines={1}>
          {user.userName}
        </Txt>
        <View style={styles.balance}>
          <Txt>
            余额：
            <Mark bold figures>
              {user.accountBalance}
            </Mark>
            元
          </Txt>
          <RefreshSpinner initSpin spin={isBack && isLogin} onSpin={() => refreshBalance()} />
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  player: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: space.regular,
    backgroundColor: surfaces.card,
  },
  texts: { flex: 1, gap: 2 },
  balance: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});
