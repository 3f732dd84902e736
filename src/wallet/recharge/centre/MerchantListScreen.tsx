import { useCallback, useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { useReturn } from '@/app/navigation/useReturn';
import { auth } from '@/app/session/auth';
import { tellFailure } from '@/app/session/tellFailure';
import { couponChoice } from '@/promotions/couponChoiceStore';
import { showAlert } from '@/ui/dialogs/alerts';
import { hinted } from '@/ui/dialogs/hinted';
import { Screen } from '@/ui/screen/Screen';
import { walletStores } from '@/wallet/stores';
import { isOmbrix, type RechargeMerchant } from '../merchant';
import { RechargeHeader } from '../parts';
import { useOwnCoupon } from '../useOwnCoupon';
import { MerchantRows } from './MerchantRows';

/** The cashier splits them by its amount. */
const loadCoupons = () => void couponChoice.getCouponList('recharge', 0);

const askToBindOmbrix = () =>
  void showAlert({ title: '请先完成Ombrix绑定', buttons: [{ text: '去绑定', onPress: () => navigate('Ombrix') }] });

export function MerchantListScreen() {
  const { groupId, groupName } = useParams('MerchantList');
  const { recharge, ombrix } = useStores(walletStores);
  const [merchants, setMerchants] = useState<RechargeMerchant[]>([]);
  useOwnCoupon();
  useEffect(() => {
    void ombrix.getBindedOmbrixAddrs();
    loadCoupons();
    recharge.resetSelectedMerchant();
  }, [ombrix, recharge]);
  const load = useCallback(
    async (quiet?: boolean) => {
      const result = await recharge.getMerchants(groupId, quiet);
      if (result.ok) setMerchants(result.data);
      return result;
    },
    [recharge, groupId],
  );
  const { state, retry } = useLoad(load);
  // A rate or an account may be another one by now.
  useReturn(() => {
    loadCoupons();
    setMerchants((known) => known.map((merchant) => ({ ...merchant, offeredAt: 0 })));
    // Whoever has closed the login isn't led back to it.
    if (auth.isLogin) void (state === 'failed' ? retry() : load(true));
  });

  /** Only the server's answer of now can say that he has no wallet: he may have bound one on another phone. */
  async function hasOmbrix(isOnTop: () => boolean): Promise<boolean> {
    const answer = ombrix.isBind ? undefined : await ombrix.getBindedOmbrixAddrs();
    if (!isOnTop()) return false;
    if (answer && !answer.ok) tellFailure(answer.error);
    else if (!ombrix.isBind) askToBindOmbrix();
    return ombrix.isBind;
  }

  async function goToCashier(merchant: RechargeMerchant) {
    if (isOmbrix(merchant) && !(await hinted(hasOmbrix(watchTop())))) return;
    recharge.updateSelectedMerchant({ ...merchant });
    navigate('RechargeCashier');
  }

  return (
    <Screen
      header={<RechargeHeader title={groupName} />}
      state={state ?? (merchants.length === 0 ? 'empty' : undefined)}
      onRetry={retry}
    >
      <MerchantRows merchant={merchants} onSelected={goToCashier} />
    </Screen>
  );
}
