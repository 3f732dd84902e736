import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { closeCard } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { LoadingOverlay } from '@/ui/dialogs/LoadingOverlay';
import { Screen } from '@/ui/screen/Screen';
import { chatStores } from '../stores';
import { DigitalShareList, SportShareList } from './shareLists';

const TABS = [
  { key: 'digital', title: '数字彩' },
  { key: 'sports', title: '体彩' },
];

/** The user's bets, to show one of them to the hall. */
export const OrderShareScreen = () => (
  <SignedIn title="分享注单">
    <ShareTabs />
  </SignedIn>
);

const ShareTabs = observer(function ShareTabs() {
  const { OrderShare } = useStores(chatStores);
  const { hallId } = useParams('OrderShare');
  const { key } = useRoute();
  const [tab, setTab] = useState('digital');

  /** Also from an order's details, which close with this screen. */
  const sharing =
    (share: typeof OrderShare.shareDigitalOrder) =>
    async ({ orderNo }: { orderNo: string }) => {
      if (OrderShare.sharing) return;
      const result = await share(orderNo, hallId);
      if (result.ok) closeCard(key);
      else tellFailedChange(result, '聊天室');
    };

  return (
    <Screen title="分享注单" scroll={false}>
      <SwipeTabs
        tabs={TABS}
        value={tab}
        onChange={setTab}
        page={(page) =>
          page === 'digital' ? (
            <DigitalShareList shareOrder={sharing(OrderShare.shareDigitalOrder)} />
          ) : (
            <SportShareList shareOrder={sharing(OrderShare.shareSportsOrder)} />
          )
        }
      />
      <LoadingOverlay isShow={OrderShare.loading} />
    </Screen>
  );
});
