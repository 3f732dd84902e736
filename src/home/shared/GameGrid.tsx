import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Disc, type GameKind, GamePicture } from '@/ui/pictures/Disc';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { GameEntry } from '../records';

type TileEntry = Pick<GameEntry, 'id' | 'name' | 'icon' | 'description' | 'allId' | 'dataType'> &
  Pick<GameEntry, 'sportId' | 'engName' | 'platformId'> & { categoryId?: number | '' };

interface TileProps<Entry extends TileEntry> {
  entry: Entry;
  onPress: (entry: Entry) => unknown;
  /** Of the picture. */
  size?: number;
  /** Name and description stand beside the picture; without it the name stands below. */
  wide?: boolean;
  /** How many lines a name below the picture may take. */
  lines?: number;
  /** What is drawn when the entry has no picture; told from the entry when missing. */
  kind?: GameKind;
  /** Lies over the upper right corner. */
  mark?: ReactNode;
}

/** A lottery, sport, game or platform to choose. It takes the width that it is given. */
export function GameTile<Entry extends TileEntry>(props: TileProps<Entry>) {
  const { entry, onPress, size = 45, wide, lines = 2, kind, mark } = props;
  const { name, icon, description, allId } = entry;
  const { width } = useViewport();
  // Names of six characters fit a third of what the lobby has for its tiles.
  const textSize = size < 40 || width <= 320 ? 12 : 13;
  return (
    <Press style={wide ? styles.wide : styles.tile} onPress={() => onPress(entry)}>
      {allId ? (
        <Disc icon="layout-grid" color={tones.quiet} size={size} />
      ) : (
        <GamePicture kind={kind ?? kindOf(entry)} uri={icon} size={size} />
      )}
      {wide ? (
        <View style={styles.texts}>
          <Txt size={15} lines={1}>
            {name}
          </Txt>
          {description ? (
            <Txt size={12} tone="muted" lines={1}>
              {description}
            </Txt>
          ) : null}
        </View>
      ) : (
        <Txt size={textSize} lines={lines} center style={styles.name}>
          {name}
        </Txt>
      )}
      {mark ? <View style={styles.mark}>{mark}</View> : null}
    </Press>
  );
}

interface GridProps<Entry extends TileEntry> extends Omit<TileProps<Entry>, 'entry' | 'mark'> {
  entries: readonly Entry[];
  columns: 2 | 3;
  markOf?: (entry: Entry) => ReactNode;
}

/** Tiles in equal columns; the page around them scrolls. */
export function GameGrid<Entry extends TileEntry>({ entries, columns, markOf, ...tile }: GridProps<Entry>) {
  return (
    <View style={styles.grid}>
      {entries.map((entry) => (
        <View key={keyOf(entry)} style={columns === 2 ? styles.half : styles.third}>
          <GameTile entry={entry} mark={markOf?.(entry)} {...tile} />
        </View>
      ))}
    </View>
  );
}

/** Ids count anew for every kind of entry. */
export const keyOf = ({ id, allId, dataType, sportId, platformId, categoryId }: TileEntry) =>
  [id, allId, dataType, sportId, platformId, categoryId].join();

/** What is drawn for an entry without a picture of its own. */
export function kindOf(entry: Partial<TileEntry>): GameKind | number {
  const { engName, sportId, platformId, categoryId } = entry;
  if (engName === 'football' || engName === 'basketball') return engName;
  if (sportId) return 'football';
  return platformId || !categoryId ? 'slots' : categoryId;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  half: { width: '50%' },
  third: { width: '33.33%' },
  tile: { alignItems: 'center', paddingTop: space.regular, paddingBottom: space.small, paddingHorizontal: 2 },
  name: { marginTop: 8, alignSelf: 'stretch' },
  wide: {
    height: 69,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.regular,
    paddingRight: space.tiny,
  },
  texts: { flex: 1, marginLeft: space.small, gap: 1 },
  mark: { position: 'absolute', top: 0, right: 0 },
});
