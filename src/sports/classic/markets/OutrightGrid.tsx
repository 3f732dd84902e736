import { StyleSheet, View } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import type { OutrightGame, SportSlipEntry } from '../records';
import { type Column, columnsOf, gridStyles, RULE } from './grid';
import { outrightEntries } from './outcomes';
import { Choosable, NoPrice, Price } from './PriceCell';

export interface OutrightProps {
  matchName?: string;
  game: OutrightGame;
  /** Its title stands on the page's ground, not on an orange bar. */
  plain?: boolean;
}

const [LEFT, RIGHT] = columnsOf(1, 1);

/** One market on a whole competition: its title, and its contestants two to a line. */
export function OutrightGrid({ matchName, game, plain }: OutrightProps) {
  const entries = outrightEntries(matchName, game);
  return (
    <View style={gridStyles.match}>
      <View style={[styles.title, plain && styles.plain]}>
        <Txt size={13} tone={plain ? 'muted' : 'white'}>
          {game.gameType}
        </Txt>
      </View>
      {entries.map((entry, place) =>
        place % 2 === 0 ? (
          <View key={entry.oddsKey} style={styles.line}>
            <Contestant column={LEFT} entry={entry} />
            <Contestant column={RIGHT} entry={entries[place + 1]} />
          </View>
        ) : null,
      )}
    </View>
  );
}

export const TennisOutrightGrid = (props: OutrightProps) => <OutrightGrid {...props} plain />;

function Contestant({ column, entry }: { column: Column; entry?: SportSlipEntry }) {
  if (!entry) return <NoPrice column={column} />;
  return (
    <Choosable entry={entry} style={[column, styles.contestant]}>
      {(isChosen) => (
        <>
          <Txt size={13} tone={isChosen ? 'white' : 'muted'} style={styles.name}>
            {entry.selectedName}
          </Txt>
          <Price entry={entry} isChosen={isChosen} />
        </>
      )}
    </Choosable>
  );
}

const styles = StyleSheet.create({
  title: { paddingVertical: space.tiny, paddingHorizontal: space.small, backgroundColor: '#e76825' },
  plain: { backgroundColor: surfaces.page },
  line: { minHeight: TOUCH_TARGET, flexDirection: 'row', borderTopWidth: 1, borderTopColor: RULE },
  contestant: { flexDirection: 'row', alignItems: 'center', gap: space.tiny, padding: space.small },
  name: { flex: 1 },
});
