import { navigate } from '@/app/navigation/navigation';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';

/** Over the user's coupons, with the way to their rules. */
export const CouponsHeader = () => (
  <PageHeader
    headerTitle="我的优惠券"
    headerRight={() => (
      <HeaderIcon icon="circle-question-mark" label="优惠券说明" onPress={() => navigate('CouponDescription')} />
    )}
  />
);
