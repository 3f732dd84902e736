import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Spinner } from '@/ui/screen/Spinner';
import { corners } from '@/ui/tokens/look';

interface Props {
  isShow: boolean;
  word?: string;
  styles?: StyleProp<ViewStyle>;
}

/** Covers the part of a screen that is waiting; it takes its presses. */
export function LoadingOverlay({ isShow, word = '加载中…', styles: style }: Props) {
  if (!isShow) return null;
  return (
    <View style={[styles.cover, style]}>
      <View style={styles.box}>
        <Spinner size={22} tone="white" word={word} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, .1)',
  },
  box: {
    width: 100,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.card,
    backgroundColor: 'rgba(51, 51, 51, .8)',
  },
});
