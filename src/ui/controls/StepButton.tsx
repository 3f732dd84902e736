import { StyleSheet } from 'react-native';
import { Icon } from '../pictures/Icon';
import { corners, surfaces, tones } from '../tokens/look';
import { Press, type PressProps } from './Press';

/** One less or one more, at either side of a number. */
export const StepButton = ({ icon, ...press }: Omit<PressProps, 'children' | 'style'> & { icon: 'minus' | 'plus' }) => (
  <Press {...press} style={styles.step}>
    <Icon name={icon} size={14} color={tones.muted} />
  </Press>
);

const styles = StyleSheet.create({
  step: {
    width: 28,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
  },
});
