import { observer } from 'mobx-react-lite';
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Poll } from '@/app/lib/poll';
import { useStores } from '@/app/lib/stores';
import { navigateLotteryPage } from '@/app/navigation/navigation';
import { markSixNumbers } from '@/lottery/engine/markSix';
import { CountDown } from '@/lottery/widgets/CountDown';
import { InSight } from '@/platform/motion';
import { useViewport } from '@/platform/viewport';
import { SmallButton } from '@/ui/controls/buttons';
import { Press, UNSEEN } from '@/ui/controls/Press';
import { Carousel } from '@/ui/lists/Carousel';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import { LotteryBannerItem } from './LotteryBannerItem';
import type { BannerLottery } from './lotteryBannerStore';

const SWEEP_EVERY = 120_000;
const USUAL = { height: 160, interval: 5000 };
/** After every tenth tap. */
const TALL = { height: 400, interval: 50_000 };

/** The hall's lotteries with their last draws, one card at a time. */
export const LotteryBannerCarousel = observer(function LotteryBannerCarousel({ hallId }: { hallId: number }) {
  const { lotteryBanner } = useStores(chatStores);
  const { displayLotterys, activeTimerNumber, setActiveTimerNumber } = lotteryBanner;
  const { width } = useViewport();
  const [taps, setTaps] = useState(1);
  const { height, interval } = taps % 10 === 0 ? TALL : USUAL;

  useEffect(() => {
    void lotteryBanner.queryLotteryIds(hallId);
    void markSixNumbers.getMarksixConfig();
    const sweep = () => {
      lotteryBanner.retryTimeoutCollection();
      return true;
    };
    const sweeps = new Poll(sweep, SWEEP_EVERY, SWEEP_EVERY);
    return () => {
      sweeps.stop();
      lotteryBanner.close();
    };
  }, [lotteryBanner, hallId]);

  if (displayLotterys.length === 0) return null;
  return (
    <View style={styles.banner}>
      <Carousel width={width} interval={interval} onPage={setActiveTimerNumber}>
        {displayLotterys.map((item, page) => (
          <View key={item.lotteryId} style={[styles.card, { width, height }]}>
            <Press
              {...UNSEEN}
              feedback="none"
              disabled={displayLotterys.length === 1}
              style={styles.ground}
              onPress={() => setTaps(taps + 1)}
            />
            <LotteryBannerItem item={item} />
            <View style={styles.end}>
              <SmallButton
                text="投注"
                style={styles.button}
                onPress={() => navigateLotteryPage({ ...item, lotteryId: Number(item.lotteryId) })}
              />
              {page === activeTimerNumber ? <Clock item={item} /> : null}
            </View>
          </View>
        ))}
      </Carousel>
    </View>
  );
});

/** The countdown of the card that shows. If its issue has ended while other cards showed, it asks for the new one. */
function Clock({ item }: { item: BannerLottery }) {
  const { retryCurrentInfo } = useStores(chatStores).lotteryBanner;
  const isInSight = use(InSight);
  useEffect(() => {
    if (isInSight) retryCurrentInfo(item);
  }, [retryCurrentInfo, item, isInSight]);
  return (
    <View style={styles.clock}>
      <Txt size={12} tone="muted">
        即将开奖:
      </Txt>
      <CountDown issue={item} type="text" resultCount endTimeHandler={() => retryCurrentInfo(item)} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  card: { padding: space.regular, paddingBottom: space.medium },
  ground: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  end: { position: 'absolute', top: space.regular, right: space.regular, alignItems: 'flex-end', gap: space.tiny },
  button: { width: 90, height: 30 },
  clock: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
