/*
 * Lays a column of small chips over the messages, one for each of the first entries in the store's
 * `atUList`. A tap hands the mention's id to `onAtUTap`. Nothing is kept here, so the chips change
 * only when the store does.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import type { Mention } from '../interactiveMsgStore';
import { chatStores } from '../stores';

/**
 * Of five mentions the first three are drawn; the fourth moves up when one of those leaves the
 * list.
 */
const SHOWN = 3;

/** Who has mentioned the viewer, over the top right corner of the messages. A chip stays until it is tapped. */
export const AtMentionChips = observer(function AtMentionChips() {
  const { atUList, onAtUTap } = useStores(chatStores).InteractiveMsg;
  return (
    <View style={styles.chips}>
      {atUList.slice(0, SHOWN).map(({ id, from }) => (
        <AtMentionChip key={id} id={id} from={from} onTap={onAtUTap} />
      ))}
    </View>
  );
});

function AtMentionChip({ id, from, onTap }: Mention & { onTap: (id: string) => void }) {
  return (
    <Press style={styles.chip} onPress={() => onTap(id)}>
      <Txt size={13}>
        {from}
        <Mark tone="primary">@</Mark>你
      </Txt>
      <Icon name="info" size={14} color={tones.quiet} />
    </Press>
  );
}

/**
 * With `box-none` the column itself takes no touches, so the messages between the chips can still
 * be scrolled and tapped.
 */
const styles = StyleSheet.create({
  chips: { position: 'absolute', top: 12, right: 0, alignItems: 'flex-end', gap: 12, pointerEvents: 'box-none' },
  chip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingLeft: 12,
    paddingRight: space.small,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderRightWidth: 0,
    borderColor: surfaces.fieldLine,
    backgroundColor: surfaces.card,
  },
});
