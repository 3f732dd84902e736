import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { navigate } from '@/app/navigation/navigation';
import { SignedIn } from '@/app/session/SignedIn';
import { TextButton } from '@/ui/controls/buttons';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { BalanceLine } from '../shared/SumEntry';
import { walletStores } from '../stores';
import { WithdrawForm } from './WithdrawForm';
import { WithdrawTypeTabs } from './WithdrawTypeTabs';

const LimitsButton = () => <TextButton text="限额说明" tone="white" onPress={() => navigate('WithDrawRef')} />;

export function WithDrawScreen() {
  const { clearParams } = useStores(walletStores).withDraw;
  // The form lives as long as this card: who has to log in again finds it as he left it, and for anybody else it closes.
  useEffect(() => clearParams, [clearParams]);
  return (
    <SignedIn title="提款">
      <WithDraw />
    </SignedIn>
  );
}

const WithDraw = observer(function WithDraw() {
  const { auth, withDraw } = useStores(walletStores);
  const { state, retry } = useLoad(withDraw.init);
  // What he may withdraw has changed when a bet was paid, and maybe what he has bound.
  useEffect(() => void auth.refresh(), [auth]);
  const type = withDraw.params.selectTypeIndex;
  const waiting = state ?? withDraw.stateOf(type);

  return (
    <Screen scroll={false} header={<PageHeader headerTitle="提款" headerRight={() => <LimitsButton />} />}>
      <BalanceLine balance={auth.user.accountBalance} withdrawable={auth.user.allowWithdrawAmount} />
      {state ? null : <WithdrawTypeTabs />}
      {waiting === 'loading' ? (
        <LoadingView />
      ) : waiting === 'failed' ? (
        <FailedView text="加载失败，请重试" hint="" onRetry={state ? retry : withDraw.loadLists} />
      ) : type === 0 ? (
        <EmptyView text="无可提现方式" />
      ) : (
        <WithdrawForm key={type} />
      )}
    </Screen>
  );
});
