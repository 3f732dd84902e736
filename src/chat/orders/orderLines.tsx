import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Disc } from '@/ui/pictures/Disc';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { LotteryOrder } from '../records';
import { issueText } from './orderTexts';

// The pieces that every card of an order is made of.

/** A shared order doesn't say which kind of lottery it is of. */
export function LotteryPicture({ uri, size = 45 }: { uri?: string; size?: number }) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <CachedCdnImage source={{ uri }} style={round} fallback={<Disc icon="balls" color={tones.quiet} size={size} />} />
  );
}

export const Medal = ({ size = 45 }: { size?: number }) => <Disc icon="medal" color="#c77700" size={size} />;

/** A picture with lines beside it. */
export function OrderLines({ picture, children }: { picture: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.order}>
      {picture}
      <View style={styles.lines}>{children}</View>
    </View>
  );
}

/** A lottery's name and the issue. Where both don't fit, the issue takes a line of its own. */
export function NameAndIssue({ order }: { order: Pick<LotteryOrder, 'lotteryName' | 'issueNo'> }) {
  return (
    <View style={styles.both}>
      <Txt size={13} lines={1}>
        {order.lotteryName}
      </Txt>
      <Txt size={12} tone="muted" figures>
        {issueText(order)}
      </Txt>
    </View>
  );
}

/** A line with a sum at its right end; the words give way. */
export function SumLine({ sum, children }: { sum?: string; children: ReactNode }) {
  return (
    <View style={styles.sumLine}>
      <Txt size={13} lines={1} ellipsizeMode="middle" style={styles.words}>
        {children}
      </Txt>
      {sum ? (
        <Txt size={15} tone="primary" figures>
          {sum}
        </Txt>
      ) : null}
    </View>
  );
}

export const Line = ({ lines = 1, children }: { lines?: number; children: ReactNode }) => (
  <Txt size={13} tone="muted" lines={lines}>
    {children}
  </Txt>
);

const styles = StyleSheet.create({
  order: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  lines: { flex: 1, gap: 2 },
  both: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 5 },
  sumLine: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.small },
  words: { flex: 1 },
});
