import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { space } from '@/ui/look';
import { GameTile, keyOf } from '../shared/GameGrid';
import { openRecent } from './entries';
import { Section } from './Section';

/** The user's ten latest games, in the server's order. */
export const RecentPlays = observer(function RecentPlays() {
  const { recents } = useStores().home;
  if (recents.length === 0) return null;
  return (
    <Section title="最近在玩">
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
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

const styles = StyleSheet.create({ strip: { paddingHorizontal: space.tiny }, cell: { width: 68 } });
