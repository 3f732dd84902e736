import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { optionOdds } from '@/lottery/engine/counting/playOdds';
import { all, big, clear, even, odd, small } from '@/lottery/engine/deepHelpers';
import { positionLabel } from '@/lottery/engine/positions';
import type { PickerRow, Play } from '@/lottery/engine/types';
import { lotteryStores } from '@/lottery/stores';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { getLayoutByName } from './getLayoutByName';
import { ManualEntry } from './ManualEntry';
import { OptionGrid } from './OptionGrid';
import { PositionChecks } from './PositionChecks';

interface Props {
  /** The player begins to type. */
  onType?: () => void;
  /** Where a row of the picker begins in what scrolls. */
  onRowPlace?: (row: number, top: number) => void;
}

/** Picks on the play of the deep lottery that shows. */
export const DeepPicker = observer(function DeepPicker({ onType, onRowPlace }: Props) {
  const { picks, summary } = useStores(lotteryStores).lottery.deep;
  const play = picks.layout;
  if (!play) return null;
  const look = getLayoutByName(play.name);
  return (
    <>
      {play.checkbox ? <PositionChecks /> : null}
      {look === 'typed' ? <ManualEntry onType={onType} /> : null}
      {look === 'sums' || look === 'boxes' ? <SingleRow play={play} look={look} /> : null}
      {look === 'rows'
        ? play.select?.map((row, place) => (
            <View key={row.label} onLayout={(event) => onRowPlace?.(place, event.nativeEvent.layout.y)}>
              <BallRow play={play} row={row} game={summary.gameEnName} />
            </View>
          ))
        : null}
    </>
  );
});

/** Balls or boxes with their odds, where the play pays its options differently. */
const SingleRow = observer(function SingleRow({ play, look }: { play: Play; look: 'sums' | 'boxes' }) {
  const { toggleSelected } = useStores(lotteryStores).lottery.deep.picks;
  const [row] = play.select ?? [];
  if (!row) return null;
  const odds = optionOdds(play)?.map(Number);
  return (
    <View style={styles.row}>
      <OptionGrid
        options={row.content.map((text, place) => ({ text, odds: odds?.[place]?.toString() }))}
        {...(look === 'sums' ? { look: 'ball', columns: 6 } : { look: 'box', columns: 3 })}
        isChosen={(place) => row.selected.includes(place)}
        onPress={(place) => toggleSelected(row, place)}
      />
    </View>
  );
});

const TOOLS = { 全: all, 大: big, 小: small, 单: odd, 双: even, 清: clear };

/** Plays whose numbers are no digits of a draw. */
const WITHOUT_ANIMALS = /zhixuanhezhi|kuadu|hezhiweishu/;

interface BallRowProps {
  play: Play;
  row: PickerRow;
  /** The lottery's name in pinyin. */
  game: string;
}

const BallRow = observer(function BallRow({ play, row, game }: BallRowProps) {
  const { picks } = useStores(lotteryStores).lottery.deep;
  const hasAnimals = game === 'huanleshengxiao' && !WITHOUT_ANIMALS.test(play.name);
  const label = positionLabel(row.label, game);
  const isAlone = play.select?.length === 1;
  return (
    <View style={styles.row}>
      {row.tools ? (
        <View style={styles.bar}>
          <Txt size={15} bold style={styles.title}>
            {isAlone ? '' : label}
          </Txt>
          {Object.entries(TOOLS).map(([name, tool]) => (
            <Press
              key={name}
              label={`${label}${name}`}
              hitSlop={TOOL_REACH}
              style={styles.tool}
              onPress={() => picks.applyTool(tool, row)}
            >
              <Txt tone="muted" maxFontSizeMultiplier={1}>
                {name}
              </Txt>
            </Press>
          ))}
        </View>
      ) : null}
      <View style={styles.options}>
        {row.label && !row.tools ? (
          <Txt size={15} bold style={styles.side}>
            {label}
          </Txt>
        ) : null}
        <OptionGrid
          options={row.content.map((text) => ({ text }))}
          {...(hasAnimals ? { look: 'animal', columns: 4 } : { look: 'ball', columns: 6 })}
          isChosen={(place) => row.selected.includes(place)}
          onPress={(place) => picks.toggleSelected(row, place)}
        />
      </View>
    </View>
  );
});

const TOOL_REACH = { top: 10, bottom: 6 };

const styles = StyleSheet.create({
  row: { marginBottom: 8, paddingTop: 6, paddingBottom: 4, paddingHorizontal: 8, backgroundColor: surfaces.card },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4, marginBottom: 6, marginHorizontal: 7 },
  title: { flexGrow: 1, flexShrink: 0 },
  tool: {
    flexShrink: 1,
    width: 44,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: surfaces.page,
  },
  options: { flexDirection: 'row' },
  side: { marginTop: 12, marginLeft: 7, marginRight: space.tiny },
});
