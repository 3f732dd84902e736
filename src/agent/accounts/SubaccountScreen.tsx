/*
 * Puts the three parts of opening accounts below an agent behind tabs: creating an account,
 * generating a code and managing codes. The tabs appear only after the agent's report has loaded,
 * and a failure offers a retry instead.
 */
import { useCallback, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { SignedIn } from '@/app/session/SignedIn';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { FailedView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { agentStores } from '../stores';
import { CodeMgr } from './CodeMgr';
import { CodeGen, Create } from './formTabs';

const TITLE = '下级开户';

const TABS = [
  { key: 'create', title: '下级开户' },
  { key: 'codeGen', title: '生成邀请码' },
  { key: 'codeMgr', title: '邀请码管理' },
] as const;

/**
 * The keys must match those in `TABS`. The elements are made once, so switching tabs hands React
 * the same ones again.
 */
const PAGES = { create: <Create />, codeGen: <CodeGen />, codeMgr: <CodeMgr /> };

export const SubaccountScreen = () => (
  <SignedIn title={TITLE}>
    <Subaccount />
  </SignedIn>
);

function Subaccount() {
  const { auth, agentCenter } = useStores(agentStores);
  const [tab, setTab] = useState<keyof typeof PAGES>('create');
  // Without the report the rebate rows would be hidden, and the agent would give his whole rebate away unseen.
  const { state, retry } = useLoad(
    useCallback(async () => {
      // Both run at once and both are awaited, because the forms take their categories from the
      // refreshed user. Only the report is returned as the result.
      const [report] = await Promise.all([agentCenter.needReport(), auth.refresh()]);
      return report;
    }, [auth, agentCenter]),
  );

  return (
    <Screen title={TITLE} scroll={false}>
      {state === 'loading' ? (
        <LoadingView />
      ) : state === 'failed' ? (
        <FailedView text="加载失败，请重试" hint="" onRetry={retry} />
      ) : (
        <SwipeTabs tabs={TABS} value={tab} onChange={setTab} page={(key) => PAGES[key]} />
      )}
    </Screen>
  );
}
