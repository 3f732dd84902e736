import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';
import { useShown } from '../screen/useShown';
import { dialogStack } from './dialogStack';
import { type Toast, toastHolder } from './toast';

export const ToastView = observer(function ToastView() {
  const isMiddleTaken = dialogStack.dialogs.some(({ isOpen, place }) => isOpen && place === 'middle');
  return <FadingToast toast={toastHolder.toast} isMiddleTaken={isMiddleTaken} />;
});

function FadingToast({ toast, isMiddleTaken }: { toast?: Toast; isMiddleTaken: boolean }) {
  const [drawn, setDrawn] = useState<Toast>();
  const onEnd = useCallback((isShown: boolean) => isShown || setDrawn(undefined), []);
  const shown = useShown(toast !== undefined, 150, { onEnd });
  // It makes way for a dialog's text, and stays there when the dialog goes first.
  const lowered = useRef<Toast>(undefined);
  if (toast && isMiddleTaken) lowered.current = toast;

  useEffect(() => {
    if (!toast) return;
    setDrawn(toast);
    AccessibilityInfo.announceForAccessibility(toast.text);
  }, [toast]);

  if (!drawn) return null;
  return (
    <View
      style={[
        styles.layer,
        drawn.position ? { top: drawn.position } : drawn === lowered.current ? styles.low : styles.middle,
      ]}
    >
      <Animated.View style={[styles.box, { opacity: shown }]} role="alert">
        <Txt tone="white" center>
          {drawn.text}
        </Txt>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingHorizontal: space.large, pointerEvents: 'none' },
  middle: { justifyContent: 'center' },
  low: { justifyContent: 'flex-end', paddingBottom: '25%' },
  box: {
    paddingVertical: space.small,
    paddingHorizontal: space.regular,
    borderRadius: corners.field,
    backgroundColor: 'rgba(51, 51, 51, .7)',
  },
});
