import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Coupon } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useVisit } from '@/app/navigation/useVisit';
import { SignedIn } from '@/app/session/SignedIn';
import { Press } from '@/ui/controls/Press';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { Icon } from '@/ui/pictures/Icon';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { CouponsHeader } from './CouponsHeader';
import { CouponTicket } from './CouponTicket';
import { showCouponDetail } from './couponDetail';

const TITLES = { unused: '未使用', used: '已使用', expired: '已过期' };
type Status = keyof typeof TITLES;
const tabs = (Object.keys(TITLES) as Status[]).map((key) => ({ key, title: TITLES[key] }));

/** The user's coupons by what has become of them. Each tab is loaded once a visit. */
export const CouponPageScreen = () => (
  <SignedIn title="我的优惠券">
    <OwnCoupons />
  </SignedIn>
);

const OwnCoupons = observer(function OwnCoupons() {
  const { couponList, getCouponList, clearCoupon } = useStores().Coupon;
  const [tab, setTab] = useState<Status>('unused');
  const [loads, setLoads] = useState<Partial<Record<Status, 'asked' | 'failed'>>>({});

  async function load(status: Status) {
    setLoads((others) => ({ ...others, [status]: 'asked' }));
    if (!(await getCouponList(status)).ok) setLoads((others) => ({ ...others, [status]: 'failed' }));
  }

  const loadOnReturn = useVisit(() => {
    clearCoupon();
    setLoads({});
    return load(tab);
  });

  function show(status: Status) {
    setTab(status);
    if (loads[status] !== 'asked') void load(status);
  }

  async function open(coupon: Coupon, status: Status) {
    if (!(await showCouponDetail(coupon, status === 'unused'))) return;
    loadOnReturn();
    goAndUse(coupon);
  }

  const lists = Object.fromEntries(couponList);
  function page(status: Status) {
    const list = lists[status];
    if (list) return <CouponStatusList status={status} coupons={list} onPress={open} />;
    return loads[status] === 'failed' ? <FailedView onRetry={() => load(status)} /> : <LoadingView />;
  }

  return (
    <Screen scroll={false} header={<CouponsHeader />}>
      <SwipeTabs tabs={tabs} value={tab} onChange={show} page={page} />
    </Screen>
  );
});

interface ListProps {
  status: Status;
  coupons: Coupon[];
  onPress: (coupon: Coupon, status: Status) => unknown;
}

function CouponStatusList({ status, coupons, onPress }: ListProps) {
  const { bottom } = useSafeAreaInsets();
  const isUsable = status === 'unused';
  return (
    <FlatList
      data={coupons}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={[styles.list, { paddingBottom: space.regular + bottom }]}
      ListEmptyComponent={<EmptyView />}
      renderItem={({ item }) => (
        <Press onPress={() => onPress(item, status)}>
          <CouponTicket
            coupon={item}
            grey={!isUsable}
            colon=": "
            validTime={String(item.validTime ?? '').split(' ')[0]}
            end={isUsable ? <Icon name="chevron-right" size={18} color={surfaces.arrow} /> : <Stamp status={status} />}
          />
          {isUsable && item.icon === 'new' ? <Tag text="新" style={styles.tag} /> : null}
          {isUsable && item.icon === 'expire' ? <Tag text="将过期" tone="notice" style={styles.tag} /> : null}
        </Press>
      )}
    />
  );
}

const Stamp = ({ status }: { status: Status }) => (
  <View style={styles.stamp}>
    <Txt size={12} bold tone="quiet">
      {TITLES[status]}
    </Txt>
  </View>
);

function goAndUse({ useType }: Coupon) {
  if (useType === 'recharge' || useType === 'unlimit') navigate('Recharge');
  else if (useType === 'digitalBet' || useType === 'allBet') navigate('LobbyMain');
  else if (useType === 'sportsBet') navigate('LobbyMain', { preference: 'sports' });
}

const styles = StyleSheet.create({
  list: { gap: space.small, padding: space.regular },
  tag: { position: 'absolute', top: 0, right: 0 },
  stamp: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: tones.quiet,
    borderRadius: 22,
    opacity: 0.7,
    transform: [{ rotate: '-20deg' }],
  },
});
