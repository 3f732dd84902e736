import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { entriesOf, type FinishedMatch, type SettledMarket } from './records';
import { scoreCell, scoreColumns, statusLine } from './scores';

/** "MM-DD" over "HH:mm". */
export const TimeColumn = ({ time = '' }: { time?: string }) => (
  <View style={styles.time}>
    {[String(time).slice(5, 10), String(time).slice(11, 16)].map((part, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
      <Txt key={place} size={12} tone="muted" figures center>
        {part}
      </Txt>
    ))}
  </View>
);

/** Stands in a league's head, over the scores of its rows. */
export const ScoreHeadings = ({ sport }: { sport: string }) => (
  <View style={[styles.line, styles.headings]}>
    {scoreColumns(sport).map(({ heading }) => (
      <Txt key={heading} size={12} tone="muted" center style={styles.score}>
        {heading}
      </Txt>
    ))}
  </View>
);

export function MatchRow({ match, sport, onPress }: { match: FinishedMatch; sport: string; onPress: () => void }) {
  const status = statusLine(match);
  return (
    <ResultRow time={match.beginTime} onPress={onPress}>
      {match.gameType || status ? (
        <View style={styles.line}>
          <Txt size={12} lines={1} style={[styles.name, styles.remark]}>
            {match.gameType}
          </Txt>
          <Txt size={12} center style={[styles.status, styles.remark]}>
            {status}
          </Txt>
        </View>
      ) : null}
      {(['home', 'guest'] as const).map((side) => (
        <View key={side} style={styles.line}>
          <Txt lines={2} style={styles.name}>
            {match[`${side}Name`]}
          </Txt>
          {scoreColumns(sport).map(({ period }) => (
            <Txt key={period} bold={!period} figures center style={styles.score}>
              {scoreCell(match, side, period)}
            </Txt>
          ))}
        </View>
      ))}
    </ResultRow>
  );
}

export const MarketRow = ({ market, onPress }: { market: SettledMarket; onPress: () => void }) => (
  <ResultRow time={market.endTime} onPress={onPress}>
    <View style={[styles.line, styles.market]}>
      <Txt style={styles.name}>{market.gameType}</Txt>
      <Txt style={styles.winners}>{entriesOf(market.result).join('\n')}</Txt>
    </View>
  </ResultRow>
);

const ResultRow = ({ time, onPress, children }: { time?: string; onPress: () => void; children: ReactNode }) => (
  <Press feedback="tint" style={styles.row} onPress={onPress}>
    <TimeColumn time={time} />
    <View style={styles.body}>{children}</View>
    <View style={styles.cue}>
      <Txt size={12} tone="muted" center>
        {'全\n部'}
      </Txt>
    </View>
  </Press>
);

const SCORE_WIDTH = 44;
const LINE = '#EAEAEA';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space.small,
    paddingRight: space.small,
    borderBottomWidth: 1,
    borderBottomColor: LINE,
    backgroundColor: surfaces.card,
  },
  time: { width: 60 },
  body: { flex: 1, gap: space.tiny, paddingHorizontal: space.small, borderLeftWidth: 1, borderLeftColor: LINE },
  line: { flexDirection: 'row', alignItems: 'center' },
  // The fold's arrow is narrower than the cue of the rows.
  headings: { marginRight: 3 },
  name: { flex: 1 },
  score: { width: SCORE_WIDTH },
  status: { minWidth: 2 * SCORE_WIDTH },
  remark: { color: '#004BA3' },
  market: { gap: space.small, paddingVertical: space.tiny },
  winners: { flex: 1.5 },
  cue: { width: 24, paddingVertical: 2, borderWidth: 1, borderColor: surfaces.fieldLine, borderRadius: 8 },
});
