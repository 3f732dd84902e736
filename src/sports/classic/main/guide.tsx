import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { watchTop } from '@/app/navigation/navigation';
import { FOREVER } from '@/app/net/cachePolicies';
import { getStorageItem, setStorageItem } from '@/app/net/storage';
import { Press } from '@/ui/controls/Press';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { Txt } from '@/ui/text/Txt';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { space, tones } from '@/ui/tokens/look';

const SHOWN = '@gudeStore';

/** On the first visit to any sport: points at the three ways of changing what is listed. */
export function useSportsGuide() {
  useEffect(() => void showGuideOnce(), []);
}

async function showGuideOnce() {
  const isOnTop = watchTop();
  if (await getStorageItem(SHOWN, '')) return;
  void setStorageItem(SHOWN, 'gudeStore', FOREVER);
  if (!isOnTop()) return;
  await openDialog<void>({
    slot: 'sheet',
    label: '使用指引',
    dim: 0.6,
    // It covers the screen from the start: coming later, it would take the place of what he has just opened.
    duration: 300,
    otherwise: undefined,
    render: (close) => <SportsGuideOverlay onUnderstood={() => close()} />,
  });
}

function SportsGuideOverlay({ onUnderstood }: { onUnderstood: () => unknown }) {
  const belowHeader = useSafeAreaInsets().top + HEADER_CONTENT;
  return (
    <View style={styles.guide}>
      <View style={[styles.pointer, styles.tabs, { top: belowHeader + 40 }]}>
        <Pointer length={20} text="切换玩法" />
      </View>
      <View style={[styles.pointer, { top: belowHeader - 8 }]}>
        <Pointer length={110} text="选择滚球、今日、早盘或过关" />
      </View>
      <View style={[styles.pointer, styles.menu, { top: belowHeader - 14 }]}>
        <Pointer length={160} text="排序、筛选联赛、查看注单" atEnd />
      </View>
      <Press style={styles.button} onPress={onUnderstood}>
        <Txt size={16} tone="white">
          我知道了
        </Txt>
      </Press>
    </View>
  );
}

/** A dot at what is meant, and a line from there down to its words. */
const Pointer = ({ length, text, atEnd }: { length: number; text: string; atEnd?: boolean }) => (
  <>
    <View style={[styles.stem, atEnd && styles.atEnd]}>
      <View style={styles.dot} />
      <View style={[styles.line, { height: length }]} />
    </View>
    <Txt tone="white" style={styles.words}>
      {text}
    </Txt>
  </>
);

const styles = StyleSheet.create({
  guide: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pointer: { position: 'absolute', alignItems: 'center' },
  tabs: { left: space.medium },
  menu: { right: space.small },
  stem: { alignItems: 'center' },
  atEnd: { alignSelf: 'flex-end', marginRight: 13 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: tones.white },
  line: { width: 1, backgroundColor: tones.white },
  words: {
    overflow: 'hidden',
    paddingVertical: 4,
    paddingHorizontal: space.small,
    borderRadius: 4,
    backgroundColor: tones.main,
  },
  button: {
    height: 40,
    justifyContent: 'center',
    marginTop: 80,
    paddingHorizontal: space.large,
    borderWidth: 1,
    borderColor: tones.white,
    borderRadius: 3,
    backgroundColor: tones.main,
  },
});
