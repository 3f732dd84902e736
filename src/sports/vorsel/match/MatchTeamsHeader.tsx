/*
 * Draws both teams, their scores and the match time over the page's background. The scroll
 * position comes in twice: `offset` drives the gradual movement and fading without a render, while
 * `isCollapsed` switches what can't be animated, the number of name lines. The match itself is
 * read from the shared `singleLeague` store, so new scores and the running time redraw it.
 */
import { observer } from 'mobx-react-lite';
import { Animated, StyleSheet, View } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { TeamEmblem } from '@/sports/shared/TeamEmblem';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { SideMarketTag } from '../widgets/SideMarketTag';

/**
 * Shared with the screen, which uses it for the spacer below the header, the snap point and the
 * background. The animation here ends at the same value, so they have to change together.
 */
export const TEAM_BLOCK = 140;
/** A line of names, and so the height of an emblem. */
const NAMES = 40;

/**
 * Only a missing or empty value becomes a dash. A plain truth test would also turn a score of 0
 * into one.
 */
export const orDash = (text: Figure | undefined) => (text === undefined || text === '' ? '-' : text);

interface Props {
  /** Of the screen. */
  top: number;
  /** How far the page is scrolled: the names rise into the header, the rest fades. */
  offset: Animated.Value;
  isCollapsed: boolean;
}

/** Both teams with their scores, and the time between them. */
export const MatchTeamsHeader = observer(function MatchTeamsHeader({ top, offset, isCollapsed }: Props) {
  const { matchData, navigateParam, timerInfoStr } = useStores(vorselStores).vorselSports.singleLeague;
  // Nothing moves during the first 20 points of scrolling, and `clamp` holds the end values beyond
  // 140. At 80, halfway, an opacity going from 1 to 0 is 0.5 and a shift going from 0 to -52 is
  // -26.
  const towards = (from: number, to: number) =>
    offset.interpolate({ inputRange: [20, TEAM_BLOCK], outputRange: [from, to], extrapolate: 'clamp' });
  const fading = { opacity: towards(1, 0) };

  // Both sides share one layout. The guest's row is reversed, so both emblems stand next to the
  // centre and the names outside them.
  const side = (name: string | undefined, score: Figure | undefined, isGuest: boolean) => (
    <View style={styles.side}>
      <View style={[styles.team, isGuest && styles.mirrored]}>
        <Txt bold tone="white" lines={isCollapsed ? 1 : 2} style={[styles.name, !isGuest && styles.right]}>
          {orDash(name)}
        </Txt>
        <TeamEmblem sportEngName={navigateParam?.sportType ?? ''} teamName={name} size={30} />
      </View>
      <Animated.View style={fading}>
        <Txt tone="white" figures center style={styles.score}>
          {orDash(score)}
        </Txt>
      </Animated.View>
    </View>
  );

  // While the block rises by 52, its side padding grows to 40, which moves the names inwards.
  // Scores and centre rise too, but have faded out by the end.
  const risen = { paddingHorizontal: towards(space.small, 40), transform: [{ translateY: towards(0, -52) }] };
  return (
    <Animated.View style={[styles.block, { top }, risen]}>
      {side(matchData?.homeName, matchData?.homeScore, false)}
      <Animated.View style={[styles.centre, fading]}>
        <Txt size={30} bold style={styles.versus}>
          VS
        </Txt>
        <View style={styles.time}>
          <Txt size={12} tone="white" figures lines={1}>
            {timerInfoStr}
          </Txt>
        </View>
        <SideMarketTag gameType={matchData?.gameType} />
      </Animated.View>
      {side(matchData?.guestName, matchData?.guestScore, true)}
    </Animated.View>
  );
});

/**
 * The block is absolute and takes no touches, so it neither pushes the page's content down nor
 * catches taps and drags.
 */
const styles = StyleSheet.create({
  block: {
    position: 'absolute',
    right: 0,
    left: 0,
    height: TEAM_BLOCK,
    flexDirection: 'row',
    paddingTop: space.small,
    pointerEvents: 'none',
  },
  side: { flex: 1, gap: space.small },
  team: { height: NAMES, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.tiny },
  mirrored: { flexDirection: 'row-reverse' },
  name: { flexShrink: 1 },
  right: { textAlign: 'right' },
  score: { fontSize: 40, lineHeight: 48 },
  centre: { width: 90, alignItems: 'center', gap: space.tiny, paddingTop: space.regular },
  versus: { color: '#ffd83d' },
  time: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: corners.tag, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
});
