/*
 * Shows a sheet with the matches of the section's present query, from which the player changes to
 * another match. It owns a `MatchList` of its own: mounting loads it, the tabs choose its play
 * type, and a tap on a match hands the schedule id to `onChoose`. Closing the popup is left to the
 * parent.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { AllLeagueMatchList, LoadingVeil } from '../list/AllLeagueMatchList';
import { MatchList } from '../list/matchList';
import { eventConfig } from '../odds/vocabulary';
import { deepGreen, midGrey, paleGrey } from '../widgets/colours';
import { Overlay } from '../widgets/Overlay';

interface Props {
  onChoose: (scheduleId: number) => void;
  onClose: () => void;
}

/** "所有比赛": the matches of the list that the player came from, to change to another one. */
export const AllMatchesPopup = observer(function AllMatchesPopup({ onChoose, onClose }: Props) {
  // The initializer runs once per mount, so tab and folds last through every render and start
  // afresh when the popup is mounted again.
  const [list] = useState(() => new MatchList());
  useEffect(() => {
    void list.open();
    // `close` is handed over as the cleanup without being called. It works without its object
    // because `EventPages` binds its methods, and it keeps a late reply from reaching the slip
    // once the popup has gone.
    return list.pages.close;
  }, [list]);

  return (
    <Overlay label="所有比赛" dim={0.3} onClose={onClose} style={styles.sheet}>
      <View style={styles.head}>
        <Txt role="heading" size={16} bold>
          所有比赛
        </Txt>
        <View style={styles.tabs}>
          {eventConfig.map(({ tabTitle, purePlayTypeKey }) => {
            // Choosing a tab only filters what is loaded, so no request follows and the switch
            // shows at once.
            const isChosen = purePlayTypeKey === list.purePlayTypeKey;
            return (
              <Press
                key={purePlayTypeKey}
                chosen={isChosen}
                style={[styles.tab, isChosen && styles.chosen]}
                onPress={() => list.selectTab(purePlayTypeKey)}
              >
                <Txt tone={isChosen ? 'white' : 'main'}>{tabTitle}</Txt>
              </Press>
            );
          })}
        </View>
      </View>
      <View style={styles.list}>
        <AllLeagueMatchList list={list} onOpen={onChoose} />
        <LoadingVeil list={list} />
      </View>
    </Overlay>
  );
});

const styles = StyleSheet.create({
  sheet: { height: '85%', backgroundColor: paleGrey },
  head: {
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
  },
  tabs: { flexDirection: 'row', borderRadius: 16, backgroundColor: midGrey },
  tab: { width: 60, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  chosen: { backgroundColor: deepGreen },
  list: { flex: 1 },
});
