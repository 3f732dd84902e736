import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { onCardClosed } from '@/app/navigation/navigation';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { QuestionCard } from '@/ui/dialogs/QuestionCard';
import { Mark, Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

interface Offer {
  odds: Figure;
  /** What is picked now, where its line has changed. */
  pick?: string;
  /** The further legs of a parlay that have new terms too, each in words. */
  others?: string[];
}

/** Offers a refused bet at its new terms. True for "确定"; false for "取消" and when its screen goes. */
export function askAboutNewOdds(offer: Offer): Promise<boolean> {
  return openDialog<boolean>({
    slot: 'modal',
    label: '赔率变化',
    otherwise: false,
    render: (answer) => <OddsChangeDialog {...offer} answer={answer} />,
  });
}

function OddsChangeDialog({ odds, pick, others = [], answer }: Offer & { answer: (bets: boolean) => void }) {
  useEffect(() => onCardClosed(() => answer(false)), [answer]);

  return (
    <QuestionCard title="赔率变化" answer={answer} contentStyle={styles.body}>
      <Txt size={15} center>
        赔率已更新为
        <Mark tone="primary" bold>
          {pick ? `${pick.trim()} @${odds}` : odds}
        </Mark>
        , 确定进行下注吗?
      </Txt>
      {others.length > 0 ? (
        <Txt size={13} tone="muted" center>
          同时更新{'\n'}
          <Mark tone="primary">{others.join('\n')}</Mark>
        </Txt>
      ) : null}
    </QuestionCard>
  );
}

const styles = StyleSheet.create({
  body: { minHeight: 100, justifyContent: 'center', gap: space.small },
});
