import { StyleSheet } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Disc } from '@/ui/pictures/Disc';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';
import { Draggable } from '../shared/Draggable';

/** The way out of a game. It floats over it and goes where a finger drags it. */
export function ReturnButton({ onPress }: { onPress: () => unknown }) {
  return (
    <Draggable frame={{ width: 64, height: 86, top: 30, left: 30 }} grown={1.1}>
      <Press onPress={onPress}>
        <Disc icon="balls" size={60} color={tones.primary} style={styles.picture} />
        <Txt size={13} tone="white" center lines={1} style={styles.text}>
          返回大厅
        </Txt>
      </Press>
    </Draggable>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', borderWidth: 2, borderColor: tones.white },
  text: { marginTop: 4, borderRadius: 9, backgroundColor: 'rgba(0, 0, 0, .5)' },
});
