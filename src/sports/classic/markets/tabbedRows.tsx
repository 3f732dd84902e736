import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import type { MatchList } from '../list/matchList';
import { IN_PLAY, type Side, type SportSchedule } from '../records';
import { AllPlayTypes, Band, columnsOf, gridStyles, Label, Line, type MatchProps, ORANGE, RULE, useList } from './grid';
import { BetTeamInfoRow, Facts, factsOf, PlayersRow, TennisScoreboard } from './matchHeads';
import { type Offer, OTHER_SPORTS, SIDE_TOTALS } from './outcomes';
import { PriceCell } from './PriceCell';
import { FACING, FacingLine, LabelledLine, type PairProps } from './pairs';

// Sports whose matches show one game at a time, chosen by tabs: the whole match, a half, a set.

const BASKETBALL = 2;

/** The game that the player has chosen, for as long as it is offered; else the first. */
function chosenGame(list: MatchList, schedule: SportSchedule) {
  const { games = [] } = schedule;
  const { gameId } = list.choicesOf(schedule);
  return games.find((game) => game.gameId === gameId) ?? games[0];
}

function Markets({ offer, Pair }: { offer: Offer; Pair: ComponentType<PairProps> }) {
  const sportId = Number(useList().place.sport.id);
  const { homeWins, guestWins, homeCovers, guestCovers, over, under } = OTHER_SPORTS;
  const totals = SIDE_TOTALS[sportId];
  const ofSide = (side: Side) => (
    <View style={FACING[side === 'home' ? 0 : 2]}>
      {[totals?.[side].over, totals?.[side].under].map((outcome) => (
        <Line key={outcome?.oddsKey}>
          <PriceCell
            column={gridStyles.whole}
            offer={offer}
            outcome={outcome}
            edge={side === 'home' ? 'right' : 'left'}
          />
        </Line>
      ))}
    </View>
  );
  return (
    <>
      <Pair offer={offer} label="独赢" left={homeWins} right={guestWins} />
      <Pair offer={offer} label={sportId === BASKETBALL ? '让球' : '让盘'} left={homeCovers} right={guestCovers} />
      <Pair offer={offer} label="大小" left={over} right={under} />
      {totals ? (
        <Band>
          {ofSide('home')}
          <Label column={FACING[1]} text={totals.words.join('\n')} tall />
          {ofSide('guest')}
        </Band>
      ) : null}
    </>
  );
}

function GameTabs({ offer: { schedule, game: chosen }, isUpright }: { offer: Offer; isUpright?: boolean }) {
  const list = useList();
  return schedule.games?.map((game) => (
    <Press
      key={game.gameId}
      label={game.gameType || '盘口'}
      chosen={game === chosen}
      hitSlop={0}
      style={[gridStyles.cell, styles.tab, isUpright && styles.upright, game === chosen && styles.chosen]}
      onPress={() => list.choose(schedule, { gameId: game.gameId })}
    >
      <Txt size={12} center lines={2} maxFontSizeMultiplier={1} tone={game === chosen ? 'white' : 'muted'}>
        {game.gameType}
      </Txt>
    </Press>
  ));
}

export const BasketballSingleRow = observer(function BasketballSingleRow({ matchName, schedule }: MatchProps) {
  const game = chosenGame(useList(), schedule);
  const offer = game && { matchName, schedule, game };
  return (
    <View style={gridStyles.match}>
      <BetTeamInfoRow schedule={schedule} live />
      {offer ? (
        <>
          <Markets offer={offer} Pair={FacingLine} />
          <Line>
            <GameTabs offer={offer} />
          </Line>
        </>
      ) : null}
      <Line>
        <AllPlayTypes style={gridStyles.whole} />
      </Line>
    </View>
  );
});

const [PRICES, TABS] = columnsOf(6, 1);

export const TennisSnookerMatchRow = observer(function TennisSnookerMatchRow({ matchName, schedule }: MatchProps) {
  const list = useList();
  const game = chosenGame(list, schedule);
  const offer = game && { matchName, schedule, game };
  const isLive = list.place.eventType === IN_PLAY;
  const isTennis = list.place.sport.engName === 'tennis';
  const { day, time, score, inPlay } = factsOf(schedule);
  const facts = isTennis ? [time, inPlay] : isLive ? [score] : [day, time];

  return (
    <View style={gridStyles.match}>
      {isTennis && isLive ? <TennisScoreboard schedule={schedule} /> : null}
      <PlayersRow schedule={schedule} padded>
        <Facts lines={[...facts, schedule.best]} />
      </PlayersRow>
      {offer ? (
        <Band>
          <View style={PRICES}>
            <Markets offer={offer} Pair={LabelledLine} />
          </View>
          <View style={[TABS, gridStyles.tall]}>
            <GameTabs offer={offer} isUpright />
          </View>
        </Band>
      ) : null}
      <Line>
        <AllPlayTypes style={gridStyles.whole} red />
      </Line>
    </View>
  );
});

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: '#FFFCF9' },
  upright: { maxHeight: 40, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: RULE },
  chosen: { backgroundColor: ORANGE },
});
