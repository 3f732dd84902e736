import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { onCardClosed } from '@/app/navigation/navigation';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { moveFocusTo, outOfReach } from '@/platform/focus';
import { useReducedMotion } from '@/platform/motion';
import { useViewport } from '@/platform/viewport';
import { Press, UNSEEN } from '../controls/Press';
import { slide, useShown } from '../screen/useShown';
import { DialogGuard } from './DialogGuard';
import { type Dialog, dialogStack } from './dialogStack';

interface DialogFrameProps {
  dialog: Dialog;
  isTop: boolean;
}

/** The dimmed layer and the place of one dialog; both come and go with it. */
export function DialogFrame({ dialog, isTop }: DialogFrameProps) {
  const { id, place, isOpen } = dialog;
  const onEnd = useCallback((isShown: boolean) => isShown || dialogStack.remove(id), [id]);
  const shown = useShown(isOpen, dialog.duration, { onEnd });
  const isReduced = useReducedMotion();
  const { height: windowHeight } = useViewport();
  const [panelHeight, setPanelHeight] = useState(windowHeight);
  const slides = place === 'foot' && !isReduced;
  const below = slide(shown, panelHeight);

  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: isOpen ? 'auto' : 'none' }]} {...outOfReach(!isTop)}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: Animated.multiply(shown, dialog.dim) }]} />
      <Press
        {...(dialog.closesOutsideOnly ? { label: '关闭' } : UNSEEN)}
        feedback="none"
        style={[StyleSheet.absoluteFill, styles.outside]}
        onPress={dialog.tapOutside}
        testID="outside"
      />
      <AboveKeyboard style={styles.room}>
        <Animated.View
          style={[styles[place], slides ? { transform: [{ translateY: below }] } : { opacity: shown }]}
          onLayout={slides ? (event) => setPanelHeight(event.nativeEvent.layout.height) : undefined}
        >
          <Content key={id} dialog={dialog}>
            <DialogGuard dialog={dialog} />
          </Content>
        </Animated.View>
      </AboveKeyboard>
    </View>
  );
}

/** Takes the focus when it opens and gives it back when it goes. */
function Content({ dialog, children }: { dialog: Dialog; children: ReactNode }) {
  const view = useRef<View>(null);
  const { slot, dismiss } = dialog;
  useEffect(() => (view.current ? moveFocusTo(view.current) : undefined), []);
  // What is chosen on a sheet is for the screen below, which a browser's back button can close.
  useEffect(() => (slot === 'sheet' || slot === 'picker' ? onCardClosed(dismiss) : undefined), [slot, dismiss]);
  return (
    <View
      ref={view}
      role="dialog"
      aria-modal
      aria-label={dialog.label}
      tabIndex={-1}
      onAccessibilityEscape={dialog.tapOutside}
      style={[styles[dialog.place], styles.content, dialog.place === 'middle' && styles.centred]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  dim: { backgroundColor: '#000' },
  outside: { cursor: 'auto' },
  room: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  middle: { flex: 1, pointerEvents: 'box-none' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  foot: { maxHeight: '100%' },
  // A browser's own outline ignores its width.
  content: { outlineStyle: 'solid', outlineWidth: 0 },
});
