import { untracked } from 'mobx';
import { observer } from 'mobx-react-lite';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { InSight } from '@/platform/motion';
import { Turning } from '@/platform/Turning';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { TOUCH_TARGET, tones } from '@/ui/tokens/look';
import type { Countdown } from './countdown';

/** In a header: the seconds until prices are fetched again. A tap doesn't wait for them. */
export const RefreshCountdown = observer(function RefreshCountdown({ countdown }: { countdown: Countdown }) {
  const isInSight = use(InSight);
  const mark = <Icon name="rotate-cw" size={18} color={tones.white} />;
  return (
    <Press label="刷新赔率" style={styles.row} onPress={countdown.manualRefresh}>
      <View style={styles.anticlockwise}>{countdown.isTurning ? <Turning>{mark}</Turning> : mark}</View>
      <Txt role="timer" tone="white" figures center maxFontSizeMultiplier={1} style={styles.seconds}>
        {isInSight ? countdown.seconds : untracked(() => countdown.seconds)}
      </Txt>
    </Press>
  );
});

const styles = StyleSheet.create({
  row: { height: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center' },
  anticlockwise: { transform: [{ scaleX: -1 }] },
  seconds: { width: 28 },
});
