import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tones } from '@/ui/tokens/look';
import { Icon, type IconName } from './Icon';
import { CachedCdnImage } from './images';

interface DiscProps {
  icon: IconName;
  color: string;
  size?: number;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A drawing on a round ground: payment channels, banks, games, the entries of the home tab. */
export function Disc({ icon, color, size = 30, iconColor = tones.white, style }: DiscProps) {
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor: color }, style]}>
      <Icon name={icon} size={Math.round(size * 0.6)} color={iconColor} />
    </View>
  );
}

/** What stands for a game without a picture. Numbers are lottery categories. */
const games = {
  1: { icon: 'dial', color: '#5856D6' },
  2: { icon: 'die', color: '#0e86e3' },
  3: { icon: 'clover', color: '#2DA05A' },
  4: { icon: 'box', color: '#7a86a2' },
  5: { icon: 'race-flag', color: '#ed7841' },
  6: { icon: 'egg', color: '#c77700' },
  7: { icon: 'box', color: '#7a86a2' },
  8: { icon: 'blossom', color: '#0f6397' },
  9: { icon: 'spade', color: '#5856D6' },
  10: { icon: 'spade', color: '#5856D6' },
  11: { icon: 'spade', color: '#ed7841' },
  12: { icon: 'spade', color: '#ed7841' },
  13: { icon: 'box', color: '#7a86a2' },
  football: { icon: 'football', color: '#2DA05A' },
  basketball: { icon: 'basketball', color: '#ed7841' },
  slots: { icon: 'gamepad-2', color: '#5856D6' },
} satisfies Record<string, { icon: IconName; color: string }>;

export type GameKind = keyof typeof games;

interface GamePictureProps {
  /** Lottery category or kind of game; an unknown one counts as an electronic game. */
  kind: GameKind | number;
  /** The game's own picture, if it has one. */
  uri?: string;
  size?: number;
}

/** A game's round picture. */
export function GamePicture({ kind, uri, size = 45 }: GamePictureProps) {
  const { icon, color } = kind in games ? games[kind as GameKind] : games.slots;
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <CachedCdnImage
      source={{ uri }}
      loading="lazy"
      style={round}
      fallback={<Disc icon={icon} color={color} size={size} />}
    />
  );
}

/** A person: their picture, or a plain head. */
export function UserPicture({ uri, size = 45 }: { uri?: string; size?: number }) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <CachedCdnImage
      source={{ uri }}
      style={round}
      fallback={<Disc icon="user-round" color="#e8ecf4" iconColor={tones.quiet} size={size} />}
    />
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
