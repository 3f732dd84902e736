import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Gradient } from '@/ui/pictures/Gradient';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';

export const GOLD = '#ffe2b1';

/** An envelope among the messages. */
export function EnvelopeBubble({ message, onPress }: { message: string; onPress: () => unknown }) {
  return (
    <Press label={`领取红包：${message}`} style={styles.card} onPress={onPress}>
      <View style={styles.face}>
        <Gradient from={tones.primary} to="#f59551" />
        <View>
          <Icon name="red-envelope" size={40} color={GOLD} line={2} />
        </View>
        <View style={styles.texts}>
          <Txt size={15} tone="white" bold lines={2}>
            {message}
          </Txt>
          <Txt size={12} tone="white">
            领取红包
          </Txt>
        </View>
      </View>
      <Txt size={12} tone="muted" style={styles.strip}>
        手气红包
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 230,
    maxWidth: '100%',
    overflow: 'hidden',
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  face: { flexDirection: 'row', alignItems: 'center', gap: space.small, padding: 12 },
  texts: { flex: 1, gap: 2 },
  strip: { paddingVertical: space.tiny, paddingHorizontal: 12 },
});
