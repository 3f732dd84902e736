import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '@/app/navigation/params';
import { TrendHeader } from '@/lottery/widgets/TrendHeader';
import { outOfReach } from '@/platform/focus';
import { useViewport } from '@/platform/viewport';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { surfaces } from '@/ui/tokens/look';
import { ChartGrid } from './ChartGrid';
import { IssueFoot } from './IssueFoot';
import { TrendSettingsWindow } from './TrendSettingsWindow';
import { TrendTabBar } from './TrendTabBar';
import { TrendStore } from './trendStore';
import type { TrendFilter } from './trendTypes';

/** The trend charts of a lottery. A new issue leaves them as they are. */
export const TrendScreen = observer(function TrendScreen() {
  const { categoryId, lotteryId } = useParams('Trend');
  const trend = useMemo(() => new TrendStore(categoryId, lotteryId), [categoryId, lotteryId]);
  const [showFilterWin, setShowFilterWin] = useState(false);
  useEffect(() => void trend.getTrendData(), [trend]);

  function confirm(filter: TrendFilter) {
    trend.setFilter(filter);
    setShowFilterWin(false);
  }

  return (
    <>
      <View style={styles.fill} {...outOfReach(showFilterWin)}>
        <Screen
          header={
            <TrendHeader
              list={trend.types}
              selectedItem={trend.selectedItem}
              setSelectedItem={trend.setSelectedItem}
              rightIconAction={() => setShowFilterWin(true)}
            />
          }
          footer={<IssueFoot lotteryId={lotteryId} reply={trend.trendData} />}
          scroll={false}
          backgroundColor={surfaces.card}
          state={trend.state !== 'success' ? trend.state : trend.pages.length ? undefined : 'empty'}
          onRetry={trend.getTrendData}
        >
          <Pages trend={trend} />
        </Screen>
      </View>
      {showFilterWin ? (
        <TrendSettingsWindow
          filter={trend.filter}
          selectedType={trend.selectedItem}
          closeFilterWin={() => setShowFilterWin(false)}
          handleConfirm={confirm}
        />
      ) : null}
    </>
  );
});

const Pages = observer(function Pages({ trend }: { trend: TrendStore }) {
  const { pages, activeIndex, setActiveIndex } = trend;
  const labels = pages.flatMap(({ label }) => label ?? []);
  if (!labels.length) return <Page trend={trend} index={0} />;
  return (
    <SwipeTabs
      tabs={labels.map((title, key) => ({ key, title }))}
      value={activeIndex}
      onChange={setActiveIndex}
      page={(index) => <Page trend={trend} index={index} />}
      foot={<TrendTabBar labels={labels} activeIndex={activeIndex} onChange={setActiveIndex} />}
    />
  );
});

const Page = observer(function Page({ trend, index }: { trend: TrendStore; index: number }) {
  const { width } = useViewport();
  const chart = trend.pages[index]?.chart(trend.trendData, trend.view);
  return chart?.rows.length ? <ChartGrid chart={chart} room={width} /> : <EmptyView />;
});

const styles = StyleSheet.create({ fill: { flex: 1 } });
