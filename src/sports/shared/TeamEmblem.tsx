import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/pictures/Icon';
import { CachedCdnImage } from '@/ui/pictures/images';
import { surfaces } from '@/ui/tokens/look';
import { sports } from './sportsStore';

interface Props {
  sportEngName: string;
  teamName?: string;
  /** A league has one too. */
  kind?: 'Team' | 'League';
  size?: number;
}

/** A team's emblem, or a plain shield. */
export const TeamEmblem = observer(function TeamEmblem({ sportEngName, teamName, kind, size = 40 }: Props) {
  const uri = sports.makeIcon(sportEngName, teamName, kind);
  const square = { width: size, height: size };
  const shield = (
    <View style={[styles.disc, square, { borderRadius: size / 2 }]}>
      <Icon name={kind === 'League' ? 'trophy' : 'shield'} size={size * 0.55} color={surfaces.arrow} />
    </View>
  );
  return uri ? <CachedCdnImage source={{ uri }} resizeMode="contain" fallback={shield} style={square} /> : shield;
});

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: surfaces.coming },
});
