import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { currentSession } from '@/app/net/session';
import { space } from '@/ui/tokens/look';
import { GameTile, keyOf } from '../shared/GameGrid';
import { Section } from '../shared/Section';
import { openRecent } from './openEntry';

/** The user's ten latest games, in the server's order. Their place is kept until they have come. */
export const RecentPlays = observer(function RecentPlays() {
  const { home, auth } = useStores();
  const { recents, recentsState } = home;
  // On a slow line a stored session is confirmed long after the tab has shown.
  const isExpected = auth.isLogin || (!auth.initialization && Boolean(currentSession()?.token));
  if (recents.length === 0 && !(isExpected && recentsState === 'waiting')) return null;
  return (
    <Section title="最近在玩">
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.cells}
      >
        {recents
          .slice(0, 10)
          .reverse()
          .map((entry) => (
            <View key={`${entry.type}-${keyOf(entry)}`} style={styles.cell}>
              <GameTile entry={entry} size={37} lines={1} onPress={openRecent} />
            </View>
          ))}
      </ScrollView>
    </Section>
  );
});

const styles = StyleSheet.create({
  strip: { height: 87, marginTop: -space.small },
  cells: { paddingHorizontal: space.small },
  // A long name widens its cell, so that games which begin alike can be told apart.
  cell: { minWidth: 68, maxWidth: 110, paddingHorizontal: 2 },
});
