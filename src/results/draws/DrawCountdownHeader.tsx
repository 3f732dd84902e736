/*
 * Draws the top bar of a lottery: a back button, then a panel with picture, title, issue number
 * and countdown. Everything about the lottery comes in as props, and nothing is loaded here.
 * Without an `issue` the clock is left out and the line for the number stays blank. On narrow
 * windows the picture, the title and the gaps shrink.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/app/navigation/navigation';
import type { IssueInfo } from '@/lottery/engine/drawTypes';
import { CountDown } from '@/lottery/widgets/CountDown';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { GamePicture } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';

interface Props {
  title?: string;
  categoryId: number;
  lotteryImage?: string;
  /**
   * Not optional, so a caller that has no issue yet must pass undefined explicitly. An issue
   * without an `issueNo` still gets its clock.
   */
  issue: IssueInfo | undefined;
}

/** A lottery with its open issue and the time until that closes. */
export function DrawCountdownHeader({ title, categoryId, lotteryImage, issue }: Props) {
  // The bar adds the top inset itself: an inset of 47 gives a padding of 59. A parent that pads
  // for it as well would count it twice.
  const { top } = useSafeAreaInsets();
  // A width of 360 still gets the large form, 359 the small one.
  const isNarrow = useViewport().width < 360;
  // The single space in place of a missing number keeps that line under the title, so the title
  // doesn't move when the number arrives.
  return (
    <View style={[styles.bar, { paddingTop: top + 12 }]}>
      <Press label="返回" takesEveryTap style={styles.back} onPress={goBack}>
        <Icon name="chevron-left" color={tones.white} line={2.25} />
      </Press>
      <View style={[styles.panel, isNarrow && styles.narrow]}>
        <GamePicture kind={categoryId} uri={lotteryImage} size={isNarrow ? 45 : 53} />
        <View style={styles.names}>
          <Txt role="heading" size={isNarrow ? 17 : 20} lines={1} style={styles.title}>
            {title}
          </Txt>
          <Txt size={12} tone="muted" figures lines={1}>
            {issue?.issueNo ? `第${issue.issueNo}期` : ' '}
          </Txt>
        </View>
        {issue ? (
          <View style={styles.clock}>
            <CountDown issue={issue} resultCount style={styles.figures} />
            <Txt size={12} bold>
              即将开奖......
            </Txt>
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * `narrow` is merged after `panel`, so its gap and paddings win. `names` takes the width that
 * picture and clock leave over, and a long title is cut to one line there. The radius of 40 is
 * more than half the height of 65, which makes the left end of the panel a full half circle.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingBottom: 12, backgroundColor: tones.primary },
  back: { width: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  panel: {
    flex: 1,
    height: 65,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingLeft: 6,
    paddingRight: space.regular,
    borderTopLeftRadius: 40,
    borderBottomLeftRadius: 40,
    backgroundColor: surfaces.card,
  },
  narrow: { gap: space.tiny, paddingLeft: space.small, paddingRight: space.small },
  names: { flex: 1 },
  title: { color: '#D73C3C' },
  clock: { alignItems: 'center' },
  figures: { fontSize: 22, lineHeight: 28 },
});
