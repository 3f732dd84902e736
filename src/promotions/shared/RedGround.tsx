import { StyleSheet, View, type ViewProps } from 'react-native';
import { Rings } from '@/ui/pictures/Rings';
import { tones } from '@/ui/tokens/look';

/** The red top of a promotion's page, or all of it. A header with `isAlphaZero` lies on it. */
export function RedGround({ style, children, ...rest }: ViewProps) {
  return (
    <View {...rest} style={[styles.ground, style]}>
      <Rings x="88%" y={50} count={12} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: tones.primary } });
