import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { getPlayContent } from '@/app/lib/coreUtils';
import { withPlainPoint } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { stakeText } from '@/lottery/engine/savedPlays';
import type { SavedPlay } from '@/lottery/engine/types';
import { lotteryStores } from '@/lottery/stores';
import { breakable } from '@/lottery/widgets/betNumbers';
import { CheckBox } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { NumberBox } from '../shared/NumberBox';
import { pickAnew } from './pickAnew';

/** A stake: digits with at most one point. Anything else is none. */
const readStake = (typed: string) => {
  const text = withPlainPoint(typed);
  return /^(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : 0;
};

/** A saved play; in editing mode its stake and its numbers can be changed. */
export const SavedPlayRow = observer(function SavedPlayRow({ play }: { play: SavedPlay }) {
  const { savedPlays, savedPlaysEditor } = useStores(lotteryStores).lottery.flat;
  const { isCheckedCollections, onCheckPlay, playIdMapping } = savedPlays;
  const { isEditingCollections, editPlay } = savedPlaysEditor;
  const { id, playId, content, amount } = play;
  const picks = content || getPlayContent(playId, playIdMapping);
  return (
    <View style={styles.row}>
      <CheckBox
        label={picks}
        checked={isCheckedCollections.includes(id)}
        onChange={(isChecked) => onCheckPlay(play, isChecked)}
      />
      {isEditingCollections ? (
        <Press
          label={`修改${picks}`}
          hitSlop={{ top: 6, bottom: 6 }}
          style={styles.pick}
          onPress={() => pickAnew(play)}
        >
          <Txt figures style={styles.picks}>
            {breakable(picks)}
          </Txt>
          <Icon name="chevron-down" size={14} color={tones.quiet} />
        </Press>
      ) : (
        <Txt figures style={styles.fill}>
          {breakable(picks)}
        </Txt>
      )}
      <Txt size={13} tone="muted">
        单注
      </Txt>
      {isEditingCollections ? (
        <NumberBox
          decimal
          label={`${picks}单注金额`}
          value={amount}
          text={stakeText(amount)}
          read={readStake}
          onType={(text) => editPlay({ ...play, amount: readStake(text) })}
          style={styles.stake}
        />
      ) : (
        <Txt tone="primary" figures>
          {stakeText(amount)}
        </Txt>
      )}
      <Txt size={13} tone="muted">
        元
      </Txt>
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingVertical: space.tiny,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  fill: { flex: 1, minWidth: 0, marginLeft: space.tiny },
  pick: {
    flex: 1,
    minWidth: 0,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    marginHorizontal: space.tiny,
    paddingVertical: 3,
    paddingHorizontal: space.small,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
  },
  picks: { flex: 1, minWidth: 0 },
  stake: { width: 70 },
});
