import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearRadiusButton } from '@/ui/controls/PrimaryButton';
import { Spinner } from '@/ui/screen/Spinner';
import { space } from '@/ui/tokens/look';

interface Props {
  text: string;
  loading?: boolean;
  disabled?: boolean;
  onPress?: () => unknown;
}

/** The way in, in a `SignInButtons` row. */
export const SignInButton = (button: Props) => (
  <LinearRadiusButton {...button} btnStyle={styles.pill} style={styles.button} textStyle={styles.text} />
);

/** The place of these buttons; a spinner stands there until it is known which ones there are. */
export const SignInButtons = ({ isWaiting, children }: { isWaiting: boolean; children: ReactNode }) => (
  <View style={styles.row}>{isWaiting ? <Spinner size={28} /> : children}</View>
);

const styles = StyleSheet.create({
  row: {
    height: 44,
    marginHorizontal: space.regular,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.regular,
  },
  pill: { flex: 1, width: 'auto', borderRadius: 20 },
  button: { height: 44 },
  text: { fontSize: 16, fontWeight: '600' },
});
