import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { ChartGrid } from './ChartGrid';
import type { Chart } from './charts/chart';
import { issueColumn, makeTitleIndex, NUM_STATS, statisticsOf } from './charts/reading';

const EXAMPLE: Chart = {
  columns: [issueColumn({ width: 70 }), ...makeTitleIndex(6).map((title) => ({ title, share: 1 }))],
  rows: [
    ['114期', '4', '2', '1', { ball: '04' }, '3', '7'],
    ['115期', '5', '3', '2', '1', { ball: '05' }, '8'],
    ['116期', '6', { ball: '02' }, '3', '2', '1', '9'],
  ],
  joinsHits: true,
};

/** Of thirty issues that end with those three. */
const FIGURES: Record<string, number[]> = {
  numTimes: [4, 6, 5, 7, 5, 3],
  numAveMiss: [5, 3, 4, 3, 4, 7],
  numMaxMiss: [9, 7, 8, 6, 10, 12],
  numMaxContinue: [1, 2, 1, 3, 2, 1],
};
const WITH_STATISTICS: Chart = {
  ...EXAMPLE,
  statistics: statisticsOf(NUM_STATS, (name) => FIGURES[name]?.map(String) ?? []),
};

/** How to read a trend chart. */
export function TrendHelpScreen() {
  const room = useViewport().width - 2 * space.small;
  return (
    <Screen title="帮助" backgroundColor={surfaces.card}>
      <Section title="1. 走势图">
        <Txt>走势图是将最近每期的开奖号码用图表的形式直观地呈现出来，便于分析。</Txt>
        <Txt>如图，在第116期中，号码02在当前开出；而号码01未开出，并且已经有6期未开出了。</Txt>
        <ChartGrid chart={EXAMPLE} room={room} />
        <Txt>您可以按需要选择显示最近30期、50期或100期的走势图进行分析。</Txt>
      </Section>
      <Section title="2. 统计">
        <Txt>
          {
            '在走势图底部，默认显示每个号码的统计数据供您参考，包括 出现次数、平均遗漏、最大遗漏、最大连出 4项数据，如图：'
          }
        </Txt>
        <ChartGrid chart={WITH_STATISTICS} room={room} />
        <View>
          <Txt>出现次数：统计期数内累计出现的次数</Txt>
          <Txt>平均遗漏：平均遗漏＝统计期内的总遗漏数 / （出现次数+1）</Txt>
          <Txt>最大遗漏：统计期数内遗漏的最大值</Txt>
          <Txt>最大连出：统计期数内连续开出的最大值</Txt>
        </View>
        <Txt>如当前显示的是100期的走势，则统计期数就是100。如您不需要参考这些数据，可以选择隐藏统计。</Txt>
      </Section>
    </Screen>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Txt role="heading" size={15} tone="primary">
      {title}
    </Txt>
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: space.small, padding: space.small } });
