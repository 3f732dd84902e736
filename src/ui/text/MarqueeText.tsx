import { use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gliding } from '@/platform/Gliding';
import { InSight, useReducedMotion } from '@/platform/motion';
import { isIOS } from '@/platform/platformName';
import { useViewport } from '@/platform/viewport';
import { Txt } from './Txt';

const CHARACTER = isIOS ? 14.3 : 15;
const MS_PER_POINT = 25;

/** Estimated, not measured: a list may hold many of these. */
export function widthOf(text: string): number {
  const wide = text.match(/[\u4e00-\u9fa5]/g)?.length ?? 0;
  return ((text.length + wide) / 2) * CHARACTER;
}

interface Props {
  text: string;
  /** 2 takes twice the time. */
  speedX?: number;
  /** Runs when the line has passed once. Where nothing may move, it stands for as long. */
  onEnd?: () => void;
}

/** One line that runs through its box from right to left, over and over. It fills its parent. */
export function MarqueeText({ text, speedX = 1, onEnd }: Props) {
  const window = useViewport().width;
  const isStill = useReducedMotion();
  const isInSight = use(InSight);
  const block = isIOS ? window : window + 60;
  const width = Math.max(widthOf(text), block);
  // The estimate may fall short, and nothing may be cut off.
  const room = 1.2 * width;
  // Runs of blanks set texts apart; as ordinary ones a browser would fold them.
  const line = text.replace(/ {2,}/g, (gap) => '\u00a0'.repeat(gap.length));
  const duration = MS_PER_POINT * width * speedX;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text begins another pass
  useEffect(() => {
    const timer = isInSight && onEnd ? setTimeout(onEnd, duration) : undefined;
    return () => clearTimeout(timer);
  }, [isInSight, onEnd, duration, text]);

  if (isStill) {
    return (
      <View style={styles.box}>
        <Txt lines={1}>{line}</Txt>
      </View>
    );
  }
  // A pass that is timed begins anew when it comes back into sight.
  const pass = onEnd ? `${isInSight} ${text}` : text;
  return (
    <View style={styles.box}>
      <Gliding key={pass} axis="x" from={block} to={-width} duration={duration}>
        <Txt lines={1} style={{ width: room, maxWidth: room }}>
          {line}
        </Txt>
      </Gliding>
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1, overflow: 'hidden', justifyContent: 'center' } });
