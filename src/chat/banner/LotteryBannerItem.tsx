import { StyleSheet, View } from 'react-native';
import { DigitalResultRow } from '@/results/draws/DigitalResultRow';
import { GamePicture } from '@/ui/pictures/Disc';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import type { BannerLottery } from './lotteryBannerStore';

/** A lottery and its last draw. It leaves the top right corner free for button and clock. */
export function LotteryBannerItem({ item }: { item: BannerLottery }) {
  const { categoryId, lotteryIcon, lotteryName, lastIssueNo = '' } = item;
  return (
    <View style={styles.item}>
      <View style={styles.head}>
        <GamePicture kind={categoryId} uri={lotteryIcon} size={51} />
        <View style={styles.texts}>
          <Txt size={16} bold lines={1}>
            {lotteryName}
          </Txt>
          <Txt size={12} tone="muted" figures lines={1}>
            第{lastIssueNo}期
          </Txt>
        </View>
      </View>
      <View style={styles.draw}>
        <DigitalResultRow categoryId={categoryId} item={{ ...item.pnInfo?.[0], ...item }} index={0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flex: 1, pointerEvents: 'none' },
  head: { height: 56, flexDirection: 'row', alignItems: 'center', gap: space.small, paddingRight: 105 },
  texts: { flex: 1, gap: 3 },
  draw: { flex: 1, alignItems: 'flex-start', justifyContent: 'center' },
});
