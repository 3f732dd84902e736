/*
 * Puts the member centre together from header, balance, tiles and menu, and requests the data they
 * show. Its effects fill the stores, and the parts below read them as observers. It also owns the
 * refs for the scroll view and the two rows, which the menu attaches and the guide measures. Guide
 * and registration package are mounted only under their conditions, and mounting is what opens
 * them.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { ScrollView, type View } from 'react-native';
import { accountStores } from '@/account/stores';
import { useStores } from '@/app/lib/stores';
import { useIsBack } from '@/app/navigation/useReturn';
import { promotionStores } from '@/promotions/stores';
import { TileGrid } from '@/ui/lists/TileGrid';
import { BalanceCard } from './BalanceCard';
import { MemberGuideOverlay } from './MemberGuideOverlay';
import { MemberHeader } from './MemberHeader';
import { MemberMenu } from './MemberMenu';
import { memberTiles } from './memberTiles';
import { RegistrationPackageModal } from './RegistrationPackageModal';
import { rightsOf } from './rights';

/** The tab "我的": who is logged in, what he has, and the way to everything that concerns his account. */
export const MemberScreen = observer(function MemberScreen() {
  const { auth, cashback, Coupon, member } = useStores(accountStores, promotionStores);
  const { user, siteConfig } = auth;
  const rights = rightsOf(user, siteConfig);
  const isFocused = useIsFocused();
  // Goes to `BalanceCard` as `spin`; the turning mark there is what refreshes the balance on a
  // return.
  const isBack = useIsBack();
  const scroll = useRef<ScrollView>(null);
  const checkInRow = useRef<View>(null);
  const couponRow = useRef<View>(null);

  // At the first visit; later ones turn the refresh mark beside the balance, which asks too.
  useEffect(() => void auth.refreshBalance(), [auth]);

  // Runs again when the right changes, so a login made while this screen stays mounted is noticed
  // too.
  useEffect(() => {
    if (rights.isRealUser) void member.checkGuideline();
  }, [rights.isRealUser, member]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another user has another configuration
  useEffect(() => {
    if (isFocused) member.loadWithdrawConfigs();
  }, [isFocused, user.userName, member]);

  // One boolean for three conditions: the requests go out when it turns true, also after each
  // return to the tab. The badge in the header waits for both answers.
  const showsVip = isFocused && rights.isRealUser && rights.hasVip;
  useEffect(() => {
    if (!showsVip) return;
    void cashback.queryVIPLevelList();
    void cashback.queryVIPInfo();
  }, [showsVip, cashback]);

  // The guide goes first: the package requires that `isGuidelinOneVisible` is off, so the two
  // never share the dialog slot `popup`. Losing focus unmounts either one, and its cleanup closes
  // the dialog.
  const isGuided = isFocused && rights.hasCheckIn && member.isGuidelinOneVisible;
  const hasPackage = isFocused && rights.hasCoupons && Coupon.showRegistrationPackage && !member.isGuidelinOneVisible;
  return (
    <>
      <ScrollView ref={scroll} showsVerticalScrollIndicator={false}>
        <MemberHeader />
        <BalanceCard spin={isBack} />
        <TileGrid tiles={memberTiles(user, rights)} />
        <MemberMenu checkInRow={checkInRow} couponRow={couponRow} isFocused={isFocused} />
      </ScrollView>
      {isGuided ? <MemberGuideOverlay scroll={scroll} checkInRow={checkInRow} couponRow={couponRow} /> : null}
      {hasPackage ? <RegistrationPackageModal /> : null}
    </>
  );
});
