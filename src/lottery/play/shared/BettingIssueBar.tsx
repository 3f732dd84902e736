import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { followIssue } from './followIssue';
import { IssueBar } from './IssueBar';

/** The issue that the slip is bet on. */
export const BettingIssueBar = observer(function BettingIssueBar({ lotteryId }: { lotteryId: number }) {
  const { betting } = useStores(lotteryStores).lottery;
  const isFocused = useIsFocused();
  useFocusEffect(useCallback(() => followIssue(betting, lotteryId), [betting, lotteryId]));

  const issue = betting.meta.id === lotteryId ? betting.meta : undefined;
  // A screen that is covered asks for the next issue when it shows again.
  return <IssueBar issue={issue} onEnd={() => (isFocused ? betting.startPolling() : undefined)} />;
});
