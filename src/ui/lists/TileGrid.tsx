/*
 * Lays out a wrapping row of pressable tiles from a plain array and keeps no state, so what shows
 * follows from the props alone. Each tile hands its press and its ref straight to its own `Press`.
 * `discs` switches padding, picture and label fitting together.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Disc } from '@/ui/pictures/Disc';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Dot } from '@/ui/text/Badge';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';

export interface Tile {
  icon: IconName;
  /**
   * Also the React key, so two tiles of one grid must not share it.
   */
  label: string;
  /**
   * Draws the mark and also lengthens the label given to `Press`.
   */
  dot?: boolean;
  /** For a guide that points at it. */
  ref?: Ref<View>;
  onPress: () => unknown;
}

interface Props {
  tiles: readonly Tile[];
  /**
   * Sets each tile's width as a percentage: 4 gives 25%, so a fifth tile wraps to a second row.
   * Must be above zero.
   */
  columns?: number;
  /** Red icons on pale red discs, for the few main ways of the home tab. */
  discs?: boolean;
}

/** Ways into other screens: icons over their labels, in equal columns on white. */
export function TileGrid({ tiles, columns = 4, discs }: Props) {
  return (
    <View style={[styles.grid, discs && styles.discGrid]}>
      {tiles.map(({ icon, label, dot, ref, onPress }) => (
        <Press
          key={label}
          ref={ref}
          label={dot ? `${label}，有新内容` : label}
          style={[styles.tile, discs && styles.discTile, { width: `${100 / columns}%` }]}
          onPress={onPress}
        >
          {discs ? (
            <Disc icon={icon} size={45} color={surfaces.iconTint} iconColor={tones.primary} />
          ) : (
            <Icon name={icon} />
          )}
          <View style={styles.label}>
            <Txt size={13} center lines={discs ? 2 : 1} adjustsFontSizeToFit={!discs} minimumFontScale={0.8}>
              {label}
            </Txt>
            {dot ? <Dot style={styles.dot} /> : null}
          </View>
        </Press>
      ))}
    </View>
  );
}

/**
 * `discTile` overrides `tile` because it comes later in the style array.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: surfaces.card },
  discGrid: { paddingHorizontal: 8 },
  tile: { paddingTop: 19, paddingBottom: 14, alignItems: 'center', gap: 10 },
  discTile: { paddingTop: 12, paddingBottom: 11, gap: 7 },
  label: { maxWidth: '100%' },
  dot: { position: 'absolute', top: 0, right: -4 },
});
