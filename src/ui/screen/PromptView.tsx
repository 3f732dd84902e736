/*
 * Puts an `EmptyView` with a text, a picture and, if asked for, one button on a card-coloured
 * ground that takes all the height its parent gives.
 */
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import type { IllustrationName } from '@/ui/pictures/illustrations';
import { surfaces } from '@/ui/tokens/look';
import { EmptyView } from './EmptyView';

interface Props {
  text: string;
  image?: IllustrationName;
  /**
   * Without it, or with an empty one, no button is drawn and `onPress` is out of reach.
   */
  buttonText?: string;
  onPress?: () => unknown;
}

/** Fills the place of something that needs a step first, as a rule a login. */
export function PromptView({ text, image = 'guest', buttonText, onPress }: Props) {
  return (
    <View style={styles.view}>
      <EmptyView text={text} picture={image}>
        {buttonText ? <PrimaryButton text={buttonText} onPress={onPress} /> : null}
      </EmptyView>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: surfaces.card },
});
