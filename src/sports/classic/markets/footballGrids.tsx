import { View } from 'react-native';
import { AllPlayTypes, Band, columnsOf, Grids, gridStyles, Label, Line, type MatchProps } from './grid';
import { BetTeamInfoRow } from './matchHeads';
import {
  type CorrectScores,
  FIRST_HALF_SCORES,
  FULL_TIME_SCORES,
  HALF_AND_FULL,
  type MarketOutcome,
  type Offer,
  TOTAL_GOALS,
} from './outcomes';
import { PriceCell } from './PriceCell';

export const FullTimeCorrectScoreGrid = (match: MatchProps) => (
  <Grids {...match} head={<BetTeamInfoRow {...match} />}>
    {(offer) => <ScoreGrid offer={offer} scores={FULL_TIME_SCORES} nameWeight={0.6} />}
  </Grids>
);

export const HalfTimeCorrectScoreGrid = (match: MatchProps) => (
  <Grids {...match} head={<BetTeamInfoRow {...match} />}>
    {(offer) => <ScoreGrid offer={offer} scores={FIRST_HALF_SCORES} nameWeight={0.5} />}
  </Grids>
);

export const HalfFullRow = (match: MatchProps) => (
  <Grids {...match} head={<BetTeamInfoRow {...match} />}>
    {(offer) => <HalfFullGrid offer={offer} />}
  </Grids>
);

export const TotalGoalsRow = (match: MatchProps) => (
  <Grids {...match} head={<BetTeamInfoRow {...match} />}>
    {(offer) => <TotalGoalsGrid offer={offer} />}
  </Grids>
);

const equalColumns = (count: number) => columnsOf(...Array.from({ length: count }, () => 1));

interface CellsProps {
  offer: Offer;
  outcomes: MarketOutcome[];
  columns: number;
  count?: number;
}

/** The first `count` places of a line of equal `columns`; those without an outcome stay closed. */
function Cells({ offer, outcomes, columns, count = columns }: CellsProps) {
  return equalColumns(columns)
    .slice(0, count)
    .map((column, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
      <PriceCell key={place} column={column} offer={offer} outcome={outcomes[place]} />
    ));
}

/** Wins of the home side, wins of the guests, and draws: three bands of two lines. */
function ScoreGrid({ offer, scores, nameWeight }: { offer: Offer; scores: CorrectScores; nameWeight: number }) {
  const columns = scores.draws.length;
  const [names, prices] = columnsOf(nameWeight, columns * 1.2);
  const wins = (name: string | undefined, outcomes: MarketOutcome[]) => (
    <Band>
      <Label column={names} text={name} tall />
      <View style={prices}>
        <Line>
          <Cells offer={offer} outcomes={outcomes} columns={columns} />
        </Line>
        <Line>
          <Cells offer={offer} outcomes={outcomes.slice(columns)} columns={columns} />
        </Line>
      </View>
    </Band>
  );
  return (
    <>
      {wins(offer.schedule.homeName, scores.home)}
      {wins(offer.schedule.guestName, scores.guest)}
      <Band>
        <View style={names}>
          {['和局', '其它'].map((text) => (
            <Line key={text}>
              <Label column={gridStyles.whole} text={text} />
            </Line>
          ))}
        </View>
        <View style={prices}>
          <Line>
            <Cells offer={offer} outcomes={scores.draws} columns={columns} />
          </Line>
          <Line>
            <Cells offer={offer} outcomes={[scores.other]} columns={columns} count={1} />
            <AllPlayTypes style={columnsOf(1, columns - 1)[1]} />
          </Line>
        </View>
      </Band>
    </>
  );
}

function HalfFullGrid({ offer }: { offer: Offer }) {
  const [upper = [], lower = []] = HALF_AND_FULL;
  return (
    <>
      <Line>
        <Cells offer={offer} outcomes={upper} columns={5} />
      </Line>
      <Line>
        <Cells offer={offer} outcomes={lower} columns={5} count={4} />
        <AllPlayTypes style={equalColumns(5)[4]} stacked />
      </Line>
    </>
  );
}

const [GOAL_LINES, GOALS_END] = columnsOf(4.8, 0.8);
const [STAGE, ...GOAL_COLUMNS] = columnsOf(0.8, 1, 1, 1, 1);

function TotalGoalsGrid({ offer }: { offer: Offer }) {
  return (
    <Band>
      <View style={GOAL_LINES}>
        {Object.entries(TOTAL_GOALS).map(([stage, outcomes]) => (
          <Line key={stage}>
            <Label column={STAGE} text={stage} />
            {outcomes.map((outcome, place) => (
              <PriceCell key={outcome.oddsKey} column={GOAL_COLUMNS[place]} offer={offer} outcome={outcome} />
            ))}
          </Line>
        ))}
      </View>
      <AllPlayTypes style={[GOALS_END, gridStyles.tall]} stacked />
    </Band>
  );
}
