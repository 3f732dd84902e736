import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Carousel } from '@/ui/lists/Carousel';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Rings } from '@/ui/pictures/Rings';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';
import type { Activity } from '../records';

/** The activities that the operator puts first. Their place is kept until they have come. */
export const Banners = observer(function Banners() {
  const { home, auth } = useStores();
  const { width } = useViewport();
  const size = { width, height: (width * 240) / 750 };
  if (home.loads.banners !== 'arrived') return <BuiltInBanner {...size} />;

  function open({ activityId }: Activity) {
    if (Number(auth.siteConfig.activityOpenType) === 1 || !activityId) navigate('ActivityList');
    else navigate('ActivityDetail', { activityId });
  }
  return (
    <Carousel width={width}>
      {home.banners.map((banner) => (
        <Press key={banner.activityId} label={banner.activityName ?? '优惠活动'} onPress={() => open(banner)}>
          <CachedCdnImage source={{ uri: banner.activityImage }} style={size} fallback={<BuiltInBanner {...size} />} />
        </Press>
      ))}
    </Carousel>
  );
});

/** A ball and its echo. */
function BuiltInBanner({ width, height }: { width: number; height: number }) {
  return (
    <View style={[styles.banner, { width, height }]}>
      <Rings x={width * 0.8} y={height / 2} ground="white" />
      <View style={[styles.ball, { left: width * 0.8 - BALL / 2 }]}>
        <Txt size={30} tone="white">
          8
        </Txt>
      </View>
    </View>
  );
}

const BALL = 68;

const styles = StyleSheet.create({
  banner: { justifyContent: 'center', overflow: 'hidden', backgroundColor: surfaces.iconTint },
  ball: {
    position: 'absolute',
    width: BALL,
    height: BALL,
    borderRadius: BALL / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.primary,
  },
});
