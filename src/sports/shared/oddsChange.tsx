import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { onCardClosed } from '@/app/navigation/navigation';
import { useViewport } from '@/platform/viewport';
import { CardButtons, CardTitle, DialogCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { Figure } from './prices';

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
  const { width } = useViewport();
  useEffect(() => onCardClosed(() => answer(false)), [answer]);
  const buttons = [
    { text: '取消', style: styles.cancel, onPress: () => answer(false) },
    { text: '确定', onPress: () => answer(true) },
  ];
  return (
    <DialogCard
      width={width * 0.8}
      header={<CardTitle text="赔率变化" />}
      contentStyle={styles.body}
      footer={<CardButtons buttons={buttons} height={44} size={15} line="#E0E0E0" />}
    >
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
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  body: { minHeight: 100, justifyContent: 'center', gap: space.small, padding: space.regular },
  cancel: { color: tones.muted },
});
