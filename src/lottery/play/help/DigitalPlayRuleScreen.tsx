import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { lotteryStores } from '@/lottery/stores';
import { TabStrip } from '@/ui/controls/TabStrip';
import { surfaces } from '@/ui/tokens/look';
import { HelpPagesScreen } from './HelpPagesScreen';
import type { LotteryPlayRule } from './helpStores';
import { RuleIntroView } from './RuleIntroView';
import { RuleListView } from './RuleListView';

const tabs = [
  { key: 'intro', title: '彩种介绍' },
  { key: 'rules', title: '玩法规则' },
] as const;

/** What a kind of lottery is about, and how its plays win. */
export const DigitalPlayRuleScreen = observer(function DigitalPlayRuleScreen() {
  const { lotteryInfo } = useParams('DigitalPlayRule');
  const { bottom } = useSafeAreaInsets();
  const [tab, setTab] = useState<'intro' | 'rules'>('intro');
  return (
    <HelpPagesScreen
      pages={useStores(lotteryStores).helpFeedBack}
      item={lotteryInfo}
      // The two turn over like the sides of a sheet: a tap on the one that shows turns it too.
      bar={
        <TabStrip tabs={tabs} value={tab} reportsChosen onChange={() => setTab(tab === 'intro' ? 'rules' : 'intro')} />
      }
    >
      {(playRule: LotteryPlayRule) => (
        <ScrollView key={tab} style={tab === 'intro' && styles.paper} contentContainerStyle={{ paddingBottom: bottom }}>
          {tab === 'intro' ? <RuleIntroView playRule={playRule} /> : <RuleListView playRule={playRule} />}
        </ScrollView>
      )}
    </HelpPagesScreen>
  );
});

const styles = StyleSheet.create({ paper: { backgroundColor: surfaces.card } });
