/*
 * Draws the two kinds of heading in the list of saved plays: a play with a check box and a fold
 * button, and the plain title of a sub-play. Which plays are checked is kept in the saved plays
 * store, while the folding belongs to the parent, which passes it in and is told the title to
 * toggle.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import type { SavedPlaySection } from '@/lottery/engine/savedPlaysEditor';
import { lotteryStores } from '@/lottery/stores';
import { CheckBox } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

interface Props {
  section: SavedPlaySection;
  isOpen: boolean;
  toggle: (title: string) => void;
}

/** A play: checks everything that is saved of it, and folds it away. */
export const GroupRow = observer(function GroupRow({ section, isOpen, toggle }: Props) {
  // Holds the ids of the checked plays, not the plays themselves.
  const { isCheckedCollections, onCheckPlay } = useStores(lotteryStores).lottery.flat.savedPlays;
  const { title, data } = section;
  // The box stands for the saved plays of all sub-plays together. With 2 in one and 3 in another
  // it shows checked only when all 5 ids are in the store; a section without any counts as
  // checked.
  const plays = data.flatMap((subPlay) => subPlay.data);
  return (
    <View style={styles.group}>
      <CheckBox
        text={title}
        checked={plays.every(({ id }) => isCheckedCollections.includes(id))}
        onChange={(isChecked) => {
          // Each play gets the new state of the box, also one that has it already, so a partly
          // checked section ends up uniform.
          for (const play of plays) onCheckPlay(play, isChecked);
        }}
      />
      <Press
        label={isOpen ? `收起${title}` : `展开${title}`}
        aria-expanded={isOpen}
        hitSlop={0}
        style={styles.fold}
        onPress={() => toggle(title)}
      >
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={surfaces.arrow} />
      </Press>
    </View>
  );
});

export const SubPlayRow = ({ title }: { title: string }) => (
  <Txt size={13} tone="muted" style={styles.subPlay}>
    {title}
  </Txt>
);

const styles = StyleSheet.create({
  group: {
    height: 44,
    marginTop: space.small,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  fold: {
    flex: 1,
    height: '100%',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: space.regular,
  },
  subPlay: { paddingTop: space.small, paddingHorizontal: space.regular, backgroundColor: surfaces.card },
});
