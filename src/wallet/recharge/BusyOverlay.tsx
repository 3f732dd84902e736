import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { Press } from '@/ui/controls/Press';
import { Spinner } from '@/ui/screen/Spinner';

/** Covers a screen, header and all, while an order is out. A tap puts it away; the order goes on. */
export function BusyOverlay({ onHide }: { onHide: () => void }) {
  useEffect(() => onBackKey(() => true), []);
  return (
    <Press label="处理中" feedback="none" style={styles.cover} onPress={onHide}>
      <Spinner size={36} tone="white" />
    </Press>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, .3)' },
});
