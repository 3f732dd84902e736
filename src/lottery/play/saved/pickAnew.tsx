/*
 * Lets the player change the numbers of one saved play in a sheet. The play is first loaded into
 * the shared editor, whose picks the sheet then shows and changes in place. The sheet only answers
 * yes or no; the opener waits for that answer and has the editor save or put the layout away.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { lottery } from '@/lottery/engine/openLottery';
import type { SavedPlay } from '@/lottery/engine/types';
import { lotteryStores } from '@/lottery/stores';
import { FlatPicker } from '@/lottery/widgets/pickers/FlatPicker';
import { useViewport } from '@/platform/viewport';
import { CardButtons, cancelButton, SheetCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { showToast } from '@/ui/dialogs/toast';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

const TITLE = '选择要修改的下注内容';

/** Opens a sheet with the numbers of a saved play, to pick others. */
export async function pickAnew(play: SavedPlay): Promise<void> {
  const { savedPlaysEditor: editor } = lottery.flat;
  // Has to come before the check below and before the sheet, as both read what the editor holds
  // for this play.
  editor.updateEditingLayout(play);
  // Without a selected collection there is nothing to edit, so no sheet opens and nothing is
  // saved.
  if (!editor.selectedCollection) return;
  const isConfirmed = await openDialog<boolean>({
    slot: 'sheet',
    place: 'foot',
    label: TITLE,
    otherwise: false,
    onTapOutside: 'close',
    render: (answer) => <SavedPlayEditSheet onAnswer={answer} />,
  });
  // Any answer but a yes takes the other way, which saves nothing.
  if (isConfirmed) editor.saveEditCollection();
  else editor.toggleShowLayout();
}

const SavedPlayEditSheet = observer(function SavedPlayEditSheet({
  onAnswer,
}: {
  /**
   * Gets true only when at least one bet is counted: with a count of 0 the confirm button shows a
   * toast and the sheet stays open.
   */
  onAnswer: (isConfirmed: boolean) => void;
}) {
  const { summary, savedPlaysEditor } = useStores(lotteryStores).lottery.flat;
  const { picks } = savedPlaysEditor;
  const { height } = useViewport();
  const { bottom } = useSafeAreaInsets();
  // The layout can be absent; label and odds are then undefined and the odds line is left out.
  const { label, maxOdds } = picks.layout ?? {};
  return (
    <SheetCard style={{ height: height - 200, paddingBottom: bottom }}>
      <Txt size={15} bold center role="heading" style={styles.title}>
        {TITLE}
      </Txt>
      {maxOdds ? (
        <Txt center figures style={styles.odds}>
          {label} {maxOdds}
        </Txt>
      ) : null}
      <ScrollView style={styles.fill}>
        <FlatPicker picks={picks} category={summary.category} hideHexiaoTags />
      </ScrollView>
      <CardButtons
        height={50}
        size={16}
        buttons={[
          cancelButton(() => onAnswer(false)),
          { text: '确认', onPress: () => (picks.counted.count < 1 ? showToast('未满选取量') : onAnswer(true)) },
        ]}
      />
    </SheetCard>
  );
});

const styles = StyleSheet.create({
  title: { padding: space.regular },
  odds: { paddingBottom: space.small },
  fill: { flex: 1 },
});
