/*
 * Draws one row for a lottery bet and one for a sports bet, both ending in the same line with the
 * stake and the result. A lottery row is a plain heading above that line. A sports row chooses
 * between three bodies, for a parlay, an outright bet and a bet on a single match, and greys
 * itself out when the bet is cancelled. Nothing here holds state: a row is drawn entirely from the
 * order's fields, many of which may be missing.
 */
import { StyleSheet, View } from 'react-native';
import { BetStatusMark } from '@/orders/shared/StatusMark';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { CachedCdnImage } from '@/ui/pictures/images';
import { DashLine } from '@/ui/screen/DashLine';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, type Tone, tones } from '@/ui/tokens/look';
import type { TeamLotteryOrder, TeamOrder, TeamSportsOrder } from '../records';

interface Note {
  icon: IconName;
  text: string;
  tone: Tone;
}

/** A bet that has been settled has nothing more to say about its review. */
function dangerNote({ status, dangerous, remark }: TeamSportsOrder): Note | undefined {
  // Keyed by the order's `dangerous` field. A refusal shows the remark that came with it, and the
  // general text if the remark is missing or empty.
  const notes: Record<string, Note> = {
    wait: { icon: 'triangle-exclamation-point', text: '危险球待确认', tone: 'notice' },
    yes: { icon: 'check', text: '危险球已确认', tone: 'done' },
    no: { icon: 'triangle-exclamation-point', text: remark || '审核未通过', tone: 'muted' },
  };
  // An order without that field looks up the empty key, finds nothing and so gets no note, as does
  // one with a value that isn't in the table.
  return status === 'wait' || status === 'cancel' ? notes[dangerous ?? ''] : undefined;
}

const NoteView = ({ note }: { note: Note | undefined }) =>
  note ? (
    <View style={styles.note}>
      <Icon name={note.icon} size={13} color={tones[note.tone]} />
      <Txt size={12} tone={note.tone} figures style={styles.shrink}>
        {note.text}
      </Txt>
    </View>
  ) : null;

/**
 * A missing stake leaves its place empty, while a stake of 0 is shown as 0.
 */
const AmountLine = (order: TeamOrder) => (
  <View style={styles.ends}>
    <Txt bold figures>{`投注：${order.betAmount ?? ''}元`}</Txt>
    <BetStatusMark status={order.status} bonus={order.bonus ?? ''} />
  </View>
);

export const LotteryOrderRow = (order: TeamLotteryOrder) => (
  <View style={styles.card}>
    <View style={styles.title}>
      <CachedCdnImage source={{ uri: order.lotteryIcon }} style={styles.lottery} />
      <Txt size={15} lines={1} style={styles.fill}>
        {order.lotteryName}
      </Txt>
      <Txt size={12} tone="muted" figures>
        {order.issueNo}
      </Txt>
    </View>
    <AmountLine {...order} />
  </View>
);

/**
 * The cancelled style comes after the card's and so overrides its background. Without a number of
 * bets, or with 0, the body is left out and just the line with the amount remains.
 */
export const SportsOrderRow = (order: TeamSportsOrder) => (
  <View style={[styles.card, order.status === 'cancel' && styles.cancelled]}>
    {order.betNum ? <SportsBody {...order} /> : null}
    <DashLine />
    <AmountLine {...order} />
  </View>
);

function SportsBody(order: TeamSportsOrder) {
  const { betNum = 0, matchName, gameType = '', playTypeName = '', homeName = '', guestName = '' } = order;
  const isCancelled = order.status === 'cancel';
  const tone = isCancelled ? 'muted' : 'main';
  // More than one bet makes a parlay, and this is settled first: a parlay isn't treated as
  // outright even if its play type says so. With a betNum of 3 the row reads "3串1" and tells how
  // many have finished, without teams, odds or a danger note.
  const isParlay = betNum > 1;
  const isOutright = !isParlay && order.playType === 'outright';
  // With the game type "足球", a bet in play and the play type "大小" this gives "足球 滚球大小". The trim
  // removes the space that is left when the game type or the rest is missing.
  const market = `${gameType} ${order.inPlayNow === 'yes' ? '滚球' : ''}${playTypeName}`.trim();

  // The heading is the fixed parlay title, the match name for an outright bet, or otherwise the
  // market. An outright bet has no two teams, so its second line shows the game type.
  return (
    <View style={styles.body}>
      <View style={styles.title}>
        <Icon name="medal" size={17} color={isCancelled ? tones.faint : '#fb9709'} />
        <Txt tone={tone} bold style={styles.fill}>
          {isParlay ? '综合过关' : isOutright ? matchName : market}
        </Txt>
      </View>
      <View style={[styles.body, styles.indented]}>
        {isParlay ? (
          <View style={styles.ends}>
            <Txt size={13} tone={tone}>{`${betNum}串1`}</Txt>
            <Txt size={13} tone="muted">{`已结束: ${order.haveResult ?? ''}`}</Txt>
          </View>
        ) : (
          <>
            <Txt size={13} tone={tone}>
              {isOutright ? gameType : `${homeName} vs ${guestName}`}
            </Txt>
            <View style={styles.ends}>
              <Txt size={13} tone={tone} style={styles.shrink}>
                {order.betInfoString}
                <Mark tone={isCancelled ? tone : 'primary'}>{` @${order.odds ?? ''}`}</Mark>
              </Txt>
              <NoteView note={dangerNote(order)} />
            </View>
          </>
        )}
        {isOutright ? null : (
          <Txt size={13} tone="muted">
            实际盈亏
          </Txt>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: space.small,
    marginTop: space.small,
    paddingVertical: 12,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  cancelled: { backgroundColor: surfaces.coming },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  lottery: { width: 25, height: 25, borderRadius: 12.5 },
  body: { gap: space.tiny },
  indented: { paddingLeft: 27 },
  ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.small },
  note: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});
