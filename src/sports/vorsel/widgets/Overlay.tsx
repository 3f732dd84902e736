import { type ReactNode, use, useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { moveFocusTo } from '@/platform/focus';
import { InSight } from '@/platform/motion';
import { SheetCard } from '@/ui/dialogs/DialogCard';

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
  useEffect(() => (view.current ? moveFocusTo(view.current) : undefined), []);
  useEffect(() => {
    if (!isInSight) return;
    return onBackKey(() => {
      onClose();
      return true;
    });
  }, [isInSight, onClose]);

  return (
    <View ref={view} role="dialog" aria-modal aria-label={label} tabIndex={-1} style={styles.layer}>
      <Pressable
        role="button"
        aria-label="关闭"
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${dim})` }]}
        onPress={onClose}
      />
      <SheetCard style={style}>{children}</SheetCard>
    </View>
  );
}

const styles = StyleSheet.create({
  // A browser's own outline ignores its width.
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', outlineStyle: 'solid', outlineWidth: 0 },
});
