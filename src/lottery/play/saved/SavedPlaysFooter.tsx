import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { AvailableBalance } from '@/lottery/widgets/AvailableBalance';
import { SmallButton } from '@/ui/controls/buttons';
import { CheckBox } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

/** What happens with the checked plays: they go on the slip, or, in editing mode, away. */
export const SavedPlaysFooter = observer(function SavedPlaysFooter({ addToSlip }: { addToSlip: () => void }) {
  const { savedPlays, savedPlaysEditor: editor } = useStores(lotteryStores).lottery.flat;
  const { isCheckedCollections, totalAmount } = savedPlays;
  const { getCollectionsData, isEditingCollections, hasChanges, saving } = editor;
  const hasChecked = isCheckedCollections.length > 0;
  return (
    <View style={styles.bar}>
      <CheckBox
        text="全选"
        checked={hasChecked && getCollectionsData.every(({ id }) => isCheckedCollections.includes(id))}
        onChange={editor.onToggleAllCollectionStatus}
      />
      <View style={styles.money}>
        {isEditingCollections ? null : (
          <>
            <Txt size={15} figures lines={1}>
              合计{' '}
              <Mark size={18} tone="primary" bold>
                {totalAmount}
              </Mark>{' '}
              元
            </Txt>
            <AvailableBalance places={3} />
          </>
        )}
      </View>
      {isEditingCollections && hasChecked ? (
        <Press label="移除" style={styles.trash} onPress={editor.onDeletePlays}>
          <Icon name="trash" size={22} color={tones.muted} />
        </Press>
      ) : null}
      {isEditingCollections ? (
        <SmallButton
          text="储存编辑"
          disabled={!hasChanges}
          loading={saving}
          style={styles.button}
          onPress={editor.onSaveCollectionChanges}
        />
      ) : (
        <SmallButton text="添加注单" disabled={!hasChecked} style={styles.button} onPress={addToSlip} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.regular },
  money: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: space.tiny },
  trash: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  button: { width: 84, paddingHorizontal: 0 },
});
