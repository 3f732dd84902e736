import { use, useEffect, useReducer, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { msLeft, parseTime, type TimedIssue, twoDigits } from '@/app/lib/serverTime';
import { InSight } from '@/platform/motion';
import { Txt } from '@/ui/text/Txt';
import { corners, tones } from '@/ui/tokens/look';

interface Props {
  /** What ends. A newer issue, or a better reading of the server's clock, simply shows. */
  issue: TimedIssue | undefined;
  /** 28 high, 15 high, or white figures in dark boxes. */
  type?: 'digital' | 'text' | 'black';
  /** Leaves the hours out while there are none. */
  resultCount?: boolean;
  /** Runs once when the clock has come to its end; not for an issue that was over before. */
  endTimeHandler?: () => void;
  /** Runs every second with the milliseconds left. */
  tickTimeHandler?: (left: number) => void;
  style?: StyleProp<TextStyle>;
}

/** The time until an issue closes. It redraws nothing but itself, and that only in sight. */
export function CountDown({
  issue,
  type = 'digital',
  resultCount = false,
  endTimeHandler,
  tickTimeHandler,
  style,
}: Props) {
  const { endTime = 0, diff } = issue ?? {};
  const [, redraw] = useReducer((drawn: number) => drawn + 1, 0);
  const isInSight = use(InSight);
  const newest = useRef({ endTimeHandler, tickTimeHandler, isInSight });
  newest.current = { endTimeHandler, tickTimeHandler, isInSight };

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const untilNextSecond = () => {
      const left = msLeft({ endTime, diff });
      if (left === 0) return false;
      newest.current.tickTimeHandler?.(left);
      timer = setTimeout(step, left % 1000 || 1000);
      return true;
    };
    const step = () => {
      const goesOn = untilNextSecond();
      if (newest.current.isInSight) redraw();
      if (!goesOn) newest.current.endTimeHandler?.();
    };
    untilNextSecond();
    return () => clearTimeout(timer);
  }, [endTime, diff]);

  const fields = clockFields(msLeft({ endTime, diff }), resultCount);
  if (type === 'black') {
    return (
      <View role="timer" aria-label={fields.join(':')} style={styles.boxes}>
        {fields.map((field, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a field is its place
          <View key={place} style={styles.boxes}>
            {place > 0 ? <Txt size={12}>:</Txt> : null}
            <Txt size={12} tone="white" figures center maxFontSizeMultiplier={1} style={[styles.box, style]}>
              {field}
            </Txt>
          </View>
        ))}
      </View>
    );
  }
  const isLarge = type === 'digital';
  return (
    <Txt
      role="timer"
      size={isLarge ? 28 : 15}
      tone="primary"
      figures
      maxFontSizeMultiplier={1}
      style={[styles.figures, style]}
    >
      {fields.join(':')}
    </Txt>
  );
}

/** While "00:00:01" shows there is still up to a second; "00:00:00" is the end. */
function clockFields(left: number, hidesNoHours: boolean): string[] {
  const { hours, minutes, second } = parseTime(Math.ceil(left / 1000) * 1000);
  const fields = hidesNoHours && hours === 0 ? [minutes, second] : [hours, minutes, second];
  return fields.map(twoDigits);
}

const styles = StyleSheet.create({
  figures: { fontWeight: '500' },
  boxes: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  box: { minWidth: 22, padding: 2, overflow: 'hidden', borderRadius: corners.tag / 2, backgroundColor: tones.main },
});
