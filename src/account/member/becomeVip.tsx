/*
 * Shows in a modal how much a player has bet and how much is still missing for the lowest VIP
 * level, then navigates where the answer points. The dialog's promise carries that answer, so
 * nothing moves before the player has chosen or closed it. The figures come from the shared
 * cashback store, which is queried on opening only when it lacks them.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { decimal, fixed } from '@/app/lib/money';
import { navigate } from '@/app/navigation/navigation';
import { cashback } from '@/promotions/vip/cashbackStore';
import { ToBeAVIPModalContent } from '@/promotions/vip/ToBeAVIPModalContent';
import { openDialog } from '@/ui/dialogs/dialogStack';

type NextStep = 'rewards' | 'play' | undefined;

/** Tells somebody without a VIP level how far he is from the first. */
export async function showBecomeVip(): Promise<void> {
  const next = await openDialog<NextStep>({
    slot: 'modal',
    label: '如何成为VIP',
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => <BecomeVip onAnswer={answer} />,
  });
  if (next === 'rewards') navigate('VIPUpgradeInfo', { headerTitle: 'VIP升级奖励' });
  if (next === 'play') navigate('Lobby');
}

const BecomeVip = observer(function BecomeVip({ onAnswer }: { onAnswer: (next: NextStep) => unknown }) {
  const { vipInfo, vipLevelList } = cashback;
  const [loaded, setLoaded] = useState<boolean>();
  const betAmount = decimal(vipInfo.info?.betAmount);
  const lowest = vipLevelList[0];
  // With a lowest level at 1000 and 300 bet, 700 is missing. With 1200 bet the result is -200,
  // which the modal gets as 0. Without a level list it stays 0.
  const missing = lowest ? decimal(lowest.trafficAmount).minus(betAmount) : decimal(0);
  const isThere = vipInfo.info !== undefined && lowest !== undefined;

  async function load() {
    // Back to undefined, so that a retry shows loading again instead of the earlier failure.
    setLoaded(undefined);
    const results = await Promise.all([cashback.queryVIPLevelList(), cashback.queryVIPInfo()]);
    // One failed query is enough for the failed state: the distance needs both the level and the
    // bets.
    setLoaded(results.every(({ ok }) => ok));
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked for once, when it opens
  useEffect(() => {
    if (!isThere) void load();
  }, []);

  return (
    <ToBeAVIPModalContent
      alreadyBet={fixed(betAmount)}
      nextLevelBet={fixed(missing.lt(0) ? 0 : missing)}
      state={isThere || loaded ? undefined : loaded === false ? 'failed' : 'loading'}
      onRetry={load}
      onIKnowPress={() => onAnswer(undefined)}
      onCheckVIPGiftPress={() => onAnswer('rewards')}
      onGoToPlayPress={() => onAnswer('play')}
    />
  );
});
