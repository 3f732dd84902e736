import { Disc } from '@/ui/pictures/Disc';
import { CachedCdnImage } from '@/ui/pictures/images';
import { tones } from '@/ui/tokens/look';

/** The sign of a bank or a wallet. */
export function PayoutPicture({ uri, size }: { uri?: string; size: number }) {
  return (
    <CachedCdnImage
      source={{ uri }}
      resizeMode="contain"
      style={{ width: size, height: size }}
      fallback={<Disc icon="landmark" color={tones.quiet} size={size} />}
    />
  );
}
