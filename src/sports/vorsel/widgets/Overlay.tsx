import { type ReactNode, use, useDeferredValue, useEffect, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { moveFocusTo } from '@/platform/focus';
import { InSight, useReducedMotion } from '@/platform/motion';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { SheetCard } from '@/ui/dialogs/DialogCard';
import { slide, useShown } from '@/ui/screen/useShown';

interface Props {
  label: string;
  /** Opacity of the black layer behind it. */
  dim: number;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A sheet that is part of its screen. Unlike a dialog it stays below the screens that it leads to, the login or the
 * coupons, and is found as it was left.
 */
export function Overlay({ label, dim, onClose, style, children }: Props) {
  const view = useRef<View>(null);
  const isInSight = use(InSight);
  const isReduced = useReducedMotion();
  const { height } = useViewport();
  // In its first frame the sheet is below the screen: the tap that opened it shows before its content is built.
  const isFilled = useDeferredValue(true, false);
  const shown = useShown(true, 300);
  useEffect(() => (view.current ? moveFocusTo(view.current) : undefined), []);
  useEffect(() => {
    if (!isInSight) return;
    return onBackKey(() => {
      onClose();
      return true;
    });
  }, [isInSight, onClose]);

  const translateY = slide(shown, height);
  return (
    <View ref={view} role="dialog" aria-modal aria-label={label} tabIndex={-1} style={styles.layer}>
      <Press
        label="关闭"
        feedback="none"
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${dim})` }]}
        onPress={onClose}
      />
      <Animated.View style={[styles.room, isReduced ? { opacity: shown } : { transform: [{ translateY }] }]}>
        <SheetCard style={style}>{isFilled ? children : null}</SheetCard>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // A browser's own outline ignores its width.
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', outlineStyle: 'solid', outlineWidth: 0 },
  room: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
