import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { viewport } from '@/platform/viewport';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';

export const ballSize = () => (viewport().width <= 320 ? 18 : 21);

interface Props {
  number: string;
  color?: string;
  size?: number;
  fontSize?: number;
  /** Pale colours need it under white figures. */
  shadow?: boolean;
  /** The number alone, in the ball's colour and place. */
  hollow?: boolean;
}

/** A drawn number on its disc. */
export const Ball = memo(function Ball(props: Props) {
  const { number, color = tones.primary, size = ballSize(), fontSize = size * 0.57, shadow, hollow } = props;
  const disc = { width: size, height: size, borderRadius: size / 2, backgroundColor: hollow ? undefined : color };
  return (
    <View style={[styles.ball, disc]}>
      <Txt
        tone="white"
        figures
        maxFontSizeMultiplier={1}
        style={[styles.number, shadow && styles.shadow, hollow && { color }, { fontSize, lineHeight: size }]}
      >
        {number}
      </Txt>
    </View>
  );
});

const styles = StyleSheet.create({
  ball: { alignItems: 'center', justifyContent: 'center' },
  number: { fontWeight: '500' },
  shadow: { textShadowColor: 'rgba(0, 0, 0, .45)', textShadowRadius: 2, textShadowOffset: { width: 0, height: 0 } },
});
