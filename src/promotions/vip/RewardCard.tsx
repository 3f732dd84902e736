import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { type MarkedSlot, type RewardCardData, type RewardSelector, rewardButtonOf, rewardOf } from './rewards';

/** Wider than this and the condition takes a second line. */
const CONDITION_WIDTH = 130;

interface Props extends RewardCardData {
  selector: RewardSelector;
  /** Puts the progress on a line of its own. */
  shouldBreakLine?: boolean;
  isLoading?: boolean;
  /** The condition doesn't fit on one line. */
  overflow?: () => void;
  /** `route` is where the condition can be worked on, and null where nothing is missing. */
  onButtonPress: (selector: RewardSelector, slot: MarkedSlot, route: 'LobbyMain' | 'Recharge' | null) => unknown;
}

/** A reward of the VIP programme with the button that claims it. */
export function RewardCard({ selector, shouldBreakLine, isLoading, overflow, onButtonPress, ...data }: Props) {
  const { title, amount, slot, condition } = rewardOf(selector, data);
  const { label, background, color, route } = rewardButtonOf(slot);
  return (
    <View style={[styles.card, selector === 'grade' && styles.first]}>
      <View style={styles.title}>
        <Txt size={16} bold lines={1} style={styles.titleText}>
          {title}
        </Txt>
      </View>
      <View style={styles.row}>
        <View style={styles.terms}>
          <Txt>
            <Txt size={String(amount).length > 7 ? 20 : 30} bold tone="primary" figures>
              {amount}
            </Txt>
            元
          </Txt>
          {condition ? (
            <Txt
              size={12}
              onLayout={({ nativeEvent }) => (nativeEvent.layout.width > CONDITION_WIDTH ? overflow?.() : undefined)}
            >
              {condition.label}
              {shouldBreakLine && condition.progress ? '\n ' : ''}
              {condition.progress}
            </Txt>
          ) : null}
        </View>
        <Press
          label={label}
          busy={isLoading}
          style={[styles.button, { backgroundColor: background }]}
          onPress={() => onButtonPress(selector, slot, route)}
        >
          {isLoading ? <Spinner size={16} tone="white" /> : <Txt style={{ color }}>{label}</Txt>}
        </Press>
      </View>
    </View>
  );
}

/** The rules of a programme, numbered. What must not be missed stands in red. */
export function RewardExplain({ data }: { data: (string | { highlight: string })[] }) {
  return (
    <View>
      <Txt tone="muted" style={styles.rule}>
        规则说明：
      </Txt>
      {data.map((line, place) => {
        const text = typeof line === 'string' ? line : line.highlight;
        return (
          <Txt key={text} tone={typeof line === 'string' ? 'muted' : 'primary'} style={styles.rule}>
            {`${place + 1}. ${text}`}
          </Txt>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: space.small,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.line,
    borderRadius: corners.small,
    backgroundColor: surfaces.card,
  },
  first: { marginTop: 0 },
  title: { height: 34, paddingHorizontal: space.regular, justifyContent: 'center', backgroundColor: '#ffe9b0' },
  titleText: { color: tones.notice },
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: space.small, padding: space.regular },
  // The condition goes below a sum that leaves it no room.
  terms: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.small,
  },
  button: {
    height: 28,
    minWidth: 76,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
  rule: { marginBottom: space.regular },
});
