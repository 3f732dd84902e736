import { use, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onBackKey } from '@/platform/backKey';
import { unfocusedByClicks } from '@/platform/focus';
import { InSight, useReducedMotion } from '@/platform/motion';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';
import { slide, useShown } from '../screen/useShown';

/** Of the keys. */
const KEYPAD_HEIGHT = 200;

/** Below a screen's content while the keypad is open: what stands at its foot then stays in view. */
export const KeyboardSpacer = () => <View style={styles.spacer} />;

interface Props {
  open: boolean;
  text: string;
  /** Gets the whole new text after every key. */
  onChange: (text: string) => void;
  /** The key "确认". */
  onConfirm: () => unknown;
  /** The keypad has been put away by its own key, by the back key or by a tap outside. */
  onClose: () => void;
  /** Digits that it takes, the point not counted. */
  maxDigits?: number;
  /** Digits after the point; without any there is no point. */
  places?: number;
  /** An unseen layer that closes the keypad when it is tapped. */
  backdrop?: boolean;
}

const digits = ['1', '2', '3', '4', '5', '6', '7', '8', '9'];

/** Digit keys that slide in from the bottom of their parent, for stakes, sums and secret codes. */
export function Keypad({ open, onClose, backdrop, ...keys }: Props) {
  const [isDrawn, setDrawn] = useState(open);
  const shown = useShown(open, 200, { onEnd: setDrawn });
  const { bottom } = useSafeAreaInsets();
  const isReduced = useReducedMotion();
  if (open && !isDrawn) setDrawn(true);

  const close = useRef(onClose);
  close.current = onClose;
  // A screen over this one has the key.
  const isInSight = use(InSight);
  useEffect(() => {
    if (!open || !isInSight) return;
    return onBackKey(() => {
      close.current();
      return true;
    });
  }, [open, isInSight]);

  if (!isDrawn) return null;
  const translateY = slide(shown, KEYPAD_HEIGHT + bottom);
  const coming = isReduced ? { opacity: shown } : { transform: [{ translateY }] };
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      {backdrop && open ? (
        <Press label="收起键盘" feedback="none" style={StyleSheet.absoluteFill} onPress={onClose} />
      ) : null}
      <Animated.View style={[styles.keypad, { paddingBottom: bottom, pointerEvents: open ? 'auto' : 'none' }, coming]}>
        <Keys {...keys} onClose={onClose} />
      </Animated.View>
    </View>
  );
}

interface KeysProps extends Omit<Props, 'open' | 'backdrop' | 'onClose'> {
  /** Without it there is no key that puts them away. */
  onClose?: () => void;
  /** What was confirmed is on its way: no key acts. */
  busy?: boolean;
}

/** The keys alone, for a sheet that has them built in. */
export function Keys({ text, onChange, onConfirm, onClose, busy, maxDigits = 10, places = 2 }: KeysProps) {
  const [, fraction] = text.split('.');
  const isFull = text.replace('.', '').length >= maxDigits || (fraction?.length ?? -1) >= places;

  const digit = (key: string) => (
    <Press
      key={key}
      busy={busy}
      feedback="tint"
      style={[styles.key, styles.digit]}
      onPress={() => (isFull ? undefined : onChange(text + key))}
    >
      <Txt size={24}>{key}</Txt>
    </Press>
  );

  return (
    <View {...unfocusedByClicks} style={styles.keys}>
      <View style={styles.digits}>
        {digits.map(digit)}
        {places > 0 ? (
          <Press
            label="小数点"
            busy={busy}
            feedback="tint"
            style={[styles.key, styles.digit]}
            onPress={() => (text === '' || fraction !== undefined ? undefined : onChange(`${text}.`))}
          >
            <Txt size={24}>.</Txt>
          </Press>
        ) : (
          <View style={[styles.key, styles.digit]} />
        )}
        {digit('0')}
        {onClose ? (
          <Press label="收起键盘" feedback="tint" style={[styles.key, styles.digit]} onPress={onClose}>
            <Icon name="chevron-down" />
          </Press>
        ) : (
          <View style={[styles.key, styles.digit]} />
        )}
      </View>
      <View style={styles.side}>
        <Press
          label="退格"
          busy={busy}
          feedback="tint"
          style={[styles.key, styles.sideKey]}
          onPress={() => onChange(text.slice(0, -1))}
        >
          <Icon name="delete" />
        </Press>
        <Press label="确认" busy={busy} style={[styles.key, styles.sideKey, styles.confirm]} onPress={onConfirm}>
          {busy ? (
            <Spinner tone="white" />
          ) : (
            <Txt size={18} tone="white">
              确认
            </Txt>
          )}
        </Press>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  spacer: { height: KEYPAD_HEIGHT },
  layer: { pointerEvents: 'box-none', overflow: 'hidden' },
  keypad: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: surfaces.card },
  keys: { height: KEYPAD_HEIGHT, flexDirection: 'row', borderTopWidth: 1, borderTopColor: surfaces.line },
  digits: { flex: 3, flexDirection: 'row', flexWrap: 'wrap' },
  side: { flex: 1 },
  digit: { width: '33.33%', height: '25%' },
  sideKey: { flex: 1, borderRightWidth: 0 },
  key: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: surfaces.line,
  },
  confirm: { borderColor: tones.primary, backgroundColor: tones.primary },
});
