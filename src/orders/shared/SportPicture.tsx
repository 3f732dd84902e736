import { Disc } from '@/ui/pictures/Disc';
import { CachedCdnImage } from '@/ui/pictures/images';
import { tones } from '@/ui/tokens/look';
import type { SportEntry, SportOrderRow } from '../records';
import { isParlay } from './sportOrders';

const SIZE = 20;

/** The sign of a parlay, or the picture of a single bet's sport where it is known. */
export function SportPicture({ order, sport }: { order: SportOrderRow; sport: SportEntry | undefined }) {
  if (isParlay(order)) return <Disc icon="link" color={tones.progress} size={SIZE} />;
  return sport?.icon ? <CachedCdnImage source={{ uri: sport.icon }} style={{ width: SIZE, height: SIZE }} /> : null;
}
