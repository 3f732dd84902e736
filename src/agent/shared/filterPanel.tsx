import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Animated, Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePending } from '@/app/lib/usePending';
import { useReducedMotion } from '@/platform/motion';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import type { Option } from '@/ui/controls/option';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showScreenDialog } from '@/ui/dialogs/screenDialog';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Divider } from '@/ui/screen/Card';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { slide, useShown } from '@/ui/screen/useShown';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { DateFields } from './DateFields';
import type { PeriodChoice, Preset } from './periods';

const PRESETS: Option<Preset>[] = [
  { key: 0, title: '昨日' },
  { key: 1, title: '近7天' },
  { key: 2, title: '近30天' },
];

interface FilterOptions {
  choice: PeriodChoice;
  /** A `FilterSection` above the time. */
  above?: ReactNode;
  /** The panel closes once this says true. */
  onConfirm: () => Promise<boolean>;
  ignoresKeys?: boolean;
}

/** The panel at the right edge in which the days of a report or a list are chosen. */
export function showFilterPanel({ ignoresKeys, ...panel }: FilterOptions): Promise<void> {
  Keyboard.dismiss();
  return showScreenDialog({
    slot: 'sheet',
    label: '筛选',
    dim: 0.5,
    duration: 300,
    onTapOutside: 'close',
    ignoresKeys,
    render: (close) => <Panel {...panel} close={close} />,
  });
}

/** At the right end of a header. */
export const FilterIcon = ({ onPress }: { onPress: () => unknown }) => (
  <HeaderIcon icon="funnel" label="筛选" onPress={onPress} />
);

const Panel = observer(function Panel({ choice, above, onConfirm, close }: FilterOptions & { close: () => unknown }) {
  const { top, bottom } = useSafeAreaInsets();
  const translateX = slide(useShown(true, 500), useReducedMotion() ? 0 : 100);
  const [confirm, isAsking] = usePending(async () => (await onConfirm()) && close());

  return (
    <Animated.View style={[styles.panel, { paddingTop: top, paddingBottom: bottom, transform: [{ translateX }] }]}>
      <ScrollView>
        {above}
        <FilterSection icon="clock" title="时间">
          <ChoiceGrid look="chip" options={PRESETS} value={choice.timeIndex ?? undefined} onChange={choice.setDate} />
          <View style={styles.row}>
            <DateFields
              startDate={choice.startDate}
              endDate={choice.endDate}
              onStart={choice.setStartDate}
              onEnd={choice.setEndDate}
            />
          </View>
        </FilterSection>
        <View style={styles.section}>
          <PrimaryButton text="确定" loading={isAsking} onPress={confirm} />
        </View>
      </ScrollView>
      {/* What is being asked for can't be changed until it has been answered. Phones drop a view that draws nothing. */}
      {isAsking ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null}
    </Animated.View>
  );
});

export const FilterSection = ({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) => (
  <>
    <View style={styles.section}>
      <View style={styles.row}>
        <Icon name={icon} size={18} color={tones.muted} />
        <Txt size={15} bold role="heading">
          {title}
        </Txt>
      </View>
      {children}
    </View>
    <Divider />
  </>
);

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, left: '22%', backgroundColor: surfaces.card },
  section: { gap: space.regular, paddingVertical: space.medium, paddingHorizontal: space.regular },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});
