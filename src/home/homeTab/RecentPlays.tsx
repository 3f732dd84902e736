import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { GameTile, keyOf } from '../shared/GameGrid';
import { openRecent } from './entries';
import { Section } from './Section';

/** The user's ten latest games, in the server's order. Their place is kept until they have come. */
export const RecentPlays = observer(function RecentPlays() {
  const { home, auth } = useStores();
  const { recents, recentsState } = home;
  if (recents.length === 0 && !(auth.isLogin && recentsState === 'waiting')) return null;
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
              <GameTile entry={entry} size={37} onPress={openRecent} />
            </View>
          ))}
      </ScrollView>
    </Section>
  );
});

const styles = StyleSheet.create({ strip: { height: 93 }, cells: { paddingHorizontal: 12 }, cell: { width: 70 } });
