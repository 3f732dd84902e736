import { StyleSheet, View } from 'react-native';
import type { BetMeta } from '@/lottery/engine/drawTypes';
import { CountDown } from '@/lottery/widgets/CountDown';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

interface Props {
  issue: BetMeta | undefined;
  /** The issue's number as it is to be read, when that isn't the whole of it. */
  no?: string;
  /** The issue takes no more bets. */
  onEnd: () => void;
}

/** Until when an issue takes bets. */
export function IssueBar({ issue, no = issue?.no ?? '', onEnd }: Props) {
  return (
    <View style={styles.bar}>
      <Txt size={13} tone="muted" figures lines={1} style={styles.words}>
        {no}期投注截止时间：
      </Txt>
      <CountDown issue={issue} type="text" endTimeHandler={onEnd} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  words: { flexShrink: 1 },
});
