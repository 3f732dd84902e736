import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/ui/look';
import { LinearRadiusButton } from '@/ui/PrimaryButton';
import { Spinner } from '@/ui/Spinner';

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
