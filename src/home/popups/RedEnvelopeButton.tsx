/*
 * Draws a draggable button that opens the address it is given. Its picture comes from the site,
 * with a drawn envelope as the fallback.
 */
import { Circle, Path, Rect, Svg } from '@/platform/svg';
import { Press } from '@/ui/controls/Press';
import { openAddress } from '@/ui/outside/openAddress';
import { CachedCdnImage } from '@/ui/pictures/images';
import { isNotchDevice } from '@/ui/tokens/deviceMetrics';
import { tones } from '@/ui/tokens/look';
import { Draggable } from '../shared/Draggable';

/**
 * Shared by the draggable frame, the picture and the drawing, which keeps the touch area and both
 * pictures equal.
 */
const SIZE = { width: 80, height: 80 };
const GOLD = '#f5cf7a';

interface Props {
  redPackageLink: string;
  /**
   * Handed on even when undefined, with the drawing beside it as the fallback.
   */
  envelopePicture?: string;
}

/** Leads to the site's page of red envelopes, and can be dragged out of the way. */
export function RedEnvelopeButton({ redPackageLink, envelopePicture }: Props) {
  return (
    <Draggable frame={{ ...SIZE, right: 10, bottom: isNotchDevice ? 90 : 60 }} grown={1.3}>
      <Press label="红包" onPress={() => openAddress(redPackageLink)}>
        <CachedCdnImage source={{ uri: envelopePicture }} resizeMode="contain" style={SIZE} fallback={redpack} />
      </Press>
    </Draggable>
  );
}

/**
 * One constant element, built when the module loads. Its viewBox is 80 by 80 like SIZE, so one
 * unit is one point; another SIZE scales the drawing without new coordinates.
 */
const redpack = (
  <Svg {...SIZE} viewBox="0 0 80 80" fill="none" strokeWidth={1.75} strokeLinecap="round" strokeLinejoin="round">
    <Rect x={15} y={8} width={50} height={64} rx={7} fill={tones.primary} stroke={tones.white} />
    <Path d="M16 25q24 17 48 0" stroke={GOLD} />
    <Circle cx={40} cy={35} r={10} fill={GOLD} />
    <Path d="m36 30 4 5 4-5M40 35v6M36.500 36.500h7" stroke={tones.primary} />
  </Svg>
);
