/*
 * Draws a league as a card that folds: a head with emblem, title and tags, the content while it is
 * open, and a bar at the foot that closes it. `LeagueAccordion` joins these and can hold the open
 * state. The other pieces hold none, so a list that draws them as rows must pass `open` to the
 * head and decide for itself which rows follow. All the pieces have the same side margins, which
 * lets separate rows line up as one card.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Fold } from '@/ui/lists/Fold';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { SIDE_MARKETS } from './sideMarkets';
import { sports } from './sportsStore';

/** As much of a league as its tags are told from. */
interface TaggedLeague {
  schedules?: { gameType?: string; games?: unknown[] }[];
}

interface HeadProps {
  title: string;
  /** Whose emblems and tags it shows; without one it has none. */
  sport?: string;
  item?: TaggedLeague;
  /** In place of an emblem. */
  icon?: ReactNode;
  /** Under the title. */
  rightText?: string;
  open: boolean;
  onChange: (open: boolean) => void;
}

interface AccordionProps extends Omit<HeadProps, 'open' | 'onChange'>, Partial<Pick<HeadProps, 'open' | 'onChange'>> {
  /** No bar "收起联赛" at its foot. */
  disableBottomCollapse?: boolean;
  children?: ReactNode;
}

/**
 * A league's card in one piece. Without `open` it keeps its own state, folded at first while all leagues are. A long
 * list draws `LeagueHead`, a `LeagueBody` for each match and `LeagueFoot` as rows of their own.
 */
export const LeagueAccordion = observer(function LeagueAccordion(props: AccordionProps) {
  // The store's flag is just the first value: a card that is already mounted doesn't fold or open
  // when the flag changes.
  const [ownOpen, setOwnOpen] = useState(!sports.needCollepseAllMatch);
  // `open` and `onChange` belong together. With `open` alone, a tap would change `ownOpen`, which
  // isn't looked at then, and the card would stay as it is.
  const { open = ownOpen, onChange = setOwnOpen, disableBottomCollapse, children, ...head } = props;
  // Whichever piece comes last has `styles.end`, with the round lower corners and the gap to the
  // next card: the head when folded, the foot when open, or the content when there is no foot.
  return (
    <View>
      <LeagueHead {...head} open={open} onChange={onChange} />
      {open ? <View style={[styles.card, disableBottomCollapse && styles.end]}>{children}</View> : null}
      {open && !disableBottomCollapse ? <LeagueFoot onPress={() => onChange(false)} /> : null}
    </View>
  );
});

export const LeagueHead = observer(function LeagueHead({ sport = '', item, icon, rightText, ...fold }: HeadProps) {
  // The emblem is found by the league's title, so the title must be the name that the store knows
  // it by.
  const emblem = sports.makeIcon(sport, fold.title, 'League');
  // Football alone has tags. `item` may still be missing, and `tagsOf` then returns an empty list.
  const tags = sport === 'football' ? tagsOf(item) : [];
  return (
    <Fold
      {...fold}
      picture={
        icon ?? (emblem ? <CachedCdnImage source={{ uri: emblem }} resizeMode="contain" style={styles.emblem} /> : null)
      }
      note={
        rightText || tags.length > 0 ? (
          <View style={styles.note}>
            {rightText ? (
              <Txt size={12} tone="muted" figures>
                {rightText}
              </Txt>
            ) : null}
            {tags.map(({ text, color }) => (
              <Txt key={text} size={10} tone="white" style={[styles.tag, { backgroundColor: color }]}>
                {text}
              </Txt>
            ))}
          </View>
        ) : null
      }
      style={[styles.card, styles.top, !fold.open && styles.end]}
    />
  );
});

function tagsOf({ schedules = [] }: TaggedLeague = {}) {
  // Goes through the words and not the matches, so a word gives one tag however many matches carry
  // it, and the tags keep the order of `SIDE_MARKETS`. The head uses the text as React key, which
  // relies on this.
  const sideMarkets = SIDE_MARKETS.filter((word) => schedules.some(({ gameType }) => gameType === word));
  // One match with a second game is enough: 1, 1 and 2 games give the tag, 1 and 1 don't.
  const hasMore = schedules.some(({ games = [] }) => games.length > 1);
  return [
    ...(hasMore ? [{ text: '其余盘口', color: '#d35644' }] : []),
    ...sideMarkets.map((text) => ({ text, color: tones.progress })),
  ];
}

/** The grey ground around one match of an open league. */
export function LeagueBody({ isFirst, children }: { isFirst: boolean; children: ReactNode }) {
  // Each match has padding below it and only the first has it above, so the space between two
  // matches isn't doubled. `firstBody` must come after `body` to override its `paddingTop` of 0.
  return <View style={[styles.body, isFirst && styles.firstBody]}>{children}</View>;
}

export function LeagueFoot({ onPress }: { onPress: () => void }) {
  return (
    <Press feedback="tint" style={[styles.card, styles.end, styles.foot]} onPress={onPress}>
      <Txt size={13} tone="muted">
        收起联赛
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.small, overflow: 'hidden', backgroundColor: surfaces.card },
  top: { borderTopLeftRadius: corners.card, borderTopRightRadius: corners.card },
  end: { marginBottom: space.small, borderBottomLeftRadius: corners.card, borderBottomRightRadius: corners.card },
  emblem: { width: 20, height: 20 },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.tiny, marginVertical: 2 },
  tag: { overflow: 'hidden', paddingHorizontal: 6, paddingVertical: 1, borderRadius: 8 },
  body: {
    marginHorizontal: space.small,
    padding: space.small,
    paddingTop: 0,
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderColor: 'rgba(200, 200, 200, 0.3)',
    backgroundColor: '#f0f0f4',
  },
  firstBody: { paddingTop: space.small },
  foot: { height: 40, alignItems: 'center', justifyContent: 'center' },
});
