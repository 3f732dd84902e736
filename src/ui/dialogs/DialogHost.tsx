import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { outOfReach } from '@/platform/focus';
import { DialogFrame } from './DialogFrame';
import { dialogStack } from './dialogStack';
import { ToastView } from './ToastView';

/**
 * Draws every dialog and the toast over what it wraps. The root mounts it once, around the navigator and below the
 * provider of the stores, so that a dialog's content can read them. What lies under a dialog can't be reached by
 * keyboard or screen reader.
 */
export const DialogHost = observer(function DialogHost({ children }: { children?: ReactNode }) {
  const { dialogs, top } = dialogStack;
  const topId = top?.id;

  useEffect(() => {
    if (topId === undefined) return;
    return onBackKey(() => {
      const { top } = dialogStack;
      top?.pressBack();
      return dialogStack.top === top ? 'ignored' : true;
    });
  }, [topId]);

  return (
    <View style={styles.fill}>
      <View style={styles.fill} {...outOfReach(Boolean(top))}>
        {children}
      </View>
      {dialogs.map((dialog) => (
        <DialogFrame key={dialog.slot} dialog={dialog} isTop={dialog === top} />
      ))}
      <ToastView />
    </View>
  );
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
