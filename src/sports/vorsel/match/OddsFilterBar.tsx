/*
 * Offers the odds types of the open match above and its stages below, with the button that
 * collapses all cards. Both choices live in the shared `singleLeague` store, where the market list
 * reads the outcome, so nothing is passed between the two components. The keys come from the store
 * and their titles from the vocabulary.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { oddsTypes, stageTypes } from '../odds/vocabulary';
import { vorselStores } from '../stores';
import { CollapseAllButton, FilterBottomButton, FilterDivider, LeagueFilterBar } from '../widgets/filters';

/** The odds types and the stages of the match. `showsTimer` while the header above no longer does. */
export const OddsFilterBar = observer(function OddsFilterBar({ showsTimer }: { showsTimer: boolean }) {
  const { singleLeague } = useStores(vorselStores).vorselSports;
  // A key that the vocabulary doesn't know is shown as it is, so an unfamiliar odds type or stage
  // can still be chosen. The stages scroll sideways on their own, while timer and collapse button
  // keep their places beside them.
  return (
    <LeagueFilterBar
      isTransparentBg
      topData={singleLeague.filterTopData.map((key) => ({ key, title: oddsTypes[key] ?? key }))}
      value={singleLeague.selectedOddTypeKey}
      onChange={singleLeague.setOddTypeKey}
    >
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {singleLeague.filterBottomData.map((key) => (
          <FilterBottomButton
            key={key}
            title={stageTypes[key] ?? key}
            isSelected={key === singleLeague.selectedStageKey}
            style={styles.stage}
            onPress={() => singleLeague.setStageKey(key)}
          />
        ))}
      </ScrollView>
      {showsTimer ? (
        <View style={styles.timer}>
          <Txt size={12} tone="white" figures>
            {singleLeague.timerInfoStr}
          </Txt>
        </View>
      ) : null}
      <FilterDivider />
      <CollapseAllButton />
    </LeagueFilterBar>
  );
});

/**
 * All stage buttons are equally wide, whatever the length of their titles.
 */
const styles = StyleSheet.create({
  stage: { width: 55 },
  timer: {
    height: 20,
    justifyContent: 'center',
    marginHorizontal: space.tiny,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: tones.main,
  },
});
