import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { useChosenInView } from '@/ui/controls/useChosenInView';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { deepGreen, lightGrey } from '../widgets/colours';
import { AllLeagueMatchList, LoadingVeil } from './AllLeagueMatchList';
import type { AllLeagueVisit } from './allLeagueVisit';
import { type DateChoice, dateChoices } from './dateChoices';
import type { MatchList } from './matchList';
import { SceneBar } from './SceneBar';

/** What every event type but the outrights shows. */
export function LeagueList({ visit, list }: { visit: AllLeagueVisit; list: MatchList }) {
  const { fetch } = useStores(vorselStores).vorselSports;
  const [isPickerOpen, setPickerOpen] = useState(false);
  const togglePicker = () => setPickerOpen(!isPickerOpen);
  return (
    <>
      <SceneBar onSport={visit.chooseSport} matches={{ list, isPickerOpen, togglePicker }} />
      {isPickerOpen ? <AllLeagueDatePicker onChoose={visit.chooseDate} /> : null}
      <AllLeagueMatchList list={list} onOpen={(scheduleId) => navigate('SingleLeague', fetch.matchQuery(scheduleId))} />
      <LoadingVeil list={list} />
    </>
  );
}

const AllLeagueDatePicker = observer(function AllLeagueDatePicker({
  onChoose,
}: {
  onChoose: (day: DateChoice) => void;
}) {
  const { updatedDate } = useStores(vorselStores).vorselSports.fetch;
  const { strip, onTabLayout } = useChosenInView(updatedDate.name);
  return (
    <View style={styles.picker}>
      <ScrollView {...strip} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.days}>
        {dateChoices().map((choice) => {
          const isChosen = choice.name === updatedDate.name;
          const tone = isChosen ? 'white' : 'main';
          return (
            <Press
              key={choice.name}
              chosen={isChosen}
              style={[styles.day, isChosen && styles.chosen]}
              onLayout={onTabLayout(choice.name)}
              onPress={() => onChoose(choice)}
            >
              <Txt size={13} tone={tone} figures>
                {choice.name}
              </Txt>
              {choice.weekName ? (
                <Txt size={12} tone={tone}>
                  {choice.weekName}
                </Txt>
              ) : null}
            </Press>
          );
        })}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  picker: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
  days: { gap: space.tiny, padding: space.small },
  day: {
    width: 52,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.field,
    backgroundColor: lightGrey,
  },
  chosen: { backgroundColor: deepGreen },
});
