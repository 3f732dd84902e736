/*
 * Lists the latest winners from the home store in one of three ways, depending on how much room
 * they need and whether the user wants less motion. The endless run depends on fixed row heights:
 * the distance, the duration and the number of repeated rows are all computed from ROW and BOX and
 * never measured. Pressing a winner's game leads to openWinnersGame.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { passedByTab } from '@/platform/focus';
import { Gliding } from '@/platform/Gliding';
import { useReducedMotion } from '@/platform/motion';
import { Press } from '@/ui/controls/Press';
import { GamePicture, UserPicture } from '@/ui/pictures/Disc';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import type { WinningNotice } from '../records';
import { Section } from '../shared/Section';
import { timeAgo } from '../shared/timeAgo';
import { openWinnersGame } from './openEntry';

/**
 * The style of a winner uses this height too; a row of another height would make the run jump
 * where it starts anew.
 */
const ROW = 90;
const BOX = 300;
/**
 * 25 ms for a point is 40 points a second at any length: 20 winners are 1800 points and take 45
 * seconds.
 */
const MS_PER_POINT = 25;

/** Who has won lately, running upwards. */
export const Winners = observer(function Winners() {
  const { rewards } = useStores().home;
  const isStill = useReducedMotion();
  if (rewards.length === 0) return null;

  // Three winners make 270 points and stand still in full; four make 360, more than the box, and
  // have to run or be scrolled.
  const height = rewards.length * ROW;
  const draw = (winners: WinningNotice[], isCopy = false) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: somebody may win twice in one draw, and the list never changes in part
    winners.map((winner, place) => <Winner key={place} winner={winner} isCopy={isCopy} />);
  const rows = draw(rewards);
  // After gliding by the full height, the copy stands exactly where the first rows began, so the
  // jump back to 0 can't be seen. Math.ceil(300 / 90) gives 4 copied rows, 360 points, enough to
  // cover the box at that moment.
  return (
    <Section title="中奖专栏">
      {height <= BOX ? (
        rows
      ) : isStill ? (
        <ScrollView nestedScrollEnabled style={styles.box}>
          {rows}
        </ScrollView>
      ) : (
        <View style={styles.box}>
          <Gliding axis="y" from={0} to={-height} duration={MS_PER_POINT * height}>
            {rows}
            {/* The first ones again, so that the box is full when it starts anew. Fingers still get to them. */}
            <View aria-hidden>{draw(rewards.slice(0, Math.ceil(BOX / ROW)), true)}</View>
          </Gliding>
        </View>
      )}
    </Section>
  );
});

/**
 * One winner and what he won. A copy takes passedByTab, so that keyboard focus doesn't meet the
 * same game twice; for a real row the spread of false adds nothing. The time comes in seconds and
 * is multiplied for timeAgo.
 */
function Winner({ winner, isCopy }: { winner: WinningNotice; isCopy: boolean }) {
  const { avatar, nickname, userName, time, lotteryIcon, lotteryName, winningBonus, categoryId, sportId } = winner;
  return (
    <View style={styles.winner}>
      <View style={styles.person}>
        {avatar ? <UserPicture uri={avatar} size={20} /> : null}
        <Txt size={13} lines={1} style={styles.name}>
          {nickname || userName}
        </Txt>
        <Txt size={12} tone="muted">
          {timeAgo(time * 1000)}
        </Txt>
      </View>
      <Press
        {...(isCopy && passedByTab)}
        style={styles.won}
        // It moves on under the finger.
        pressRetentionOffset={{ top: 2000, bottom: 2000 }}
        onPress={() => openWinnersGame(winner)}
      >
        <GamePicture kind={sportId ? 'football' : (categoryId ?? 'slots')} uri={lotteryIcon} size={40} />
        <Txt size={13} lines={2} style={styles.text}>
          我在{lotteryName}中了
          <Mark tone="primary" figures>
            {winningBonus}元
          </Mark>
          ，你也来试试吧！
        </Txt>
      </Press>
    </View>
  );
}

/**
 * The box must clip, or the gliding rows would run over the blocks around it. In a winner, 24 and
 * 54 points make 78, which leaves 12 of ROW for the padding on top.
 */
const styles = StyleSheet.create({
  box: { height: BOX, marginTop: space.small, overflow: 'hidden' },
  winner: { height: ROW, paddingHorizontal: space.regular, paddingTop: space.tiny },
  person: { height: 24, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  name: { flex: 1 },
  won: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.small,
    borderRadius: corners.field,
    backgroundColor: surfaces.page,
  },
  text: { flex: 1 },
});
