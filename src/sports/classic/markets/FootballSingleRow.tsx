import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';
import { AllPlayTypes, Grid, gridStyles, Line, type MatchProps, ORANGE, useList } from './grid';
import { BetTeamInfoRow } from './matchHeads';
import { EVEN, FIRST_HALF, FULL_TIME, ODD } from './outcomes';
import { PriceCell } from './PriceCell';
import { FACING, FacingLine } from './pairs';

/** Money line, handicap, over/under and odd/even of a football match, for the whole of it or its first half. */
export const FootballSingleRow = observer(function FootballSingleRow({ matchName, schedule }: MatchProps) {
  const list = useList();
  const { half = false, isShowAll = false } = list.choicesOf(schedule);
  const [main, ...further] = schedule.games ?? [];
  const { homeWins, draw, guestWins, homeCovers, guestCovers, over, under } = half ? FIRST_HALF : FULL_TIME;
  const offer = main && { matchName, schedule, game: main };

  return (
    <View style={gridStyles.match}>
      <BetTeamInfoRow schedule={schedule} live />
      {offer ? (
        <>
          <FacingLine offer={offer} label="独赢" left={homeWins} right={guestWins} />
          <FacingLine offer={offer} label="让球" left={homeCovers} right={guestCovers} />
          <FacingLine offer={offer} label="大小" left={over} right={under} />
          <FacingLine offer={offer} label="单双" left={half ? undefined : ODD} right={half ? undefined : EVEN} />
          <Line>
            <PriceCell column={FACING[0]} offer={offer} outcome={draw} edge="right" />
            <HalfSwitch half={half} onPress={() => list.choose(schedule, { half: !half })} />
            <AllPlayTypes style={FACING[2]} />
          </Line>
        </>
      ) : null}
      {(isShowAll ? further : []).map((game) => (
        <Grid key={game.gameId} isFurther>
          <FacingLine offer={{ matchName, schedule, game }} label="让球" left={homeCovers} right={guestCovers} tinted />
          <FacingLine offer={{ matchName, schedule, game }} label="大小" left={over} right={under} tinted />
        </Grid>
      ))}
      {further.length > 0 ? (
        <Line>
          <Press
            aria-expanded={isShowAll}
            feedback="tint"
            style={[gridStyles.cell, gridStyles.whole, styles.more]}
            onPress={() => list.choose(schedule, { isShowAll: !isShowAll })}
          >
            <Txt size={12} tone="muted">
              {isShowAll ? '收起' : '其余盘口'}
            </Txt>
            <Icon name={isShowAll ? 'chevron-up' : 'chevron-down'} size={14} color="#BBBBBB" />
          </Press>
        </Line>
      ) : null}
    </View>
  );
});

function HalfSwitch({ half, onPress }: { half: boolean; onPress: () => void }) {
  return (
    <Press
      role="switch"
      label="半场"
      aria-checked={half}
      style={[gridStyles.cell, FACING[1], styles.switch]}
      onPress={onPress}
    >
      <Halves half={half} />
    </Press>
  );
}

const Halves = memo(function Halves({ half }: { half: boolean }) {
  const word = (text: string, isInForce: boolean) => (
    <Txt size={12} center maxFontSizeMultiplier={1} style={[styles.word, isInForce && styles.inForce]}>
      {text}
    </Txt>
  );
  return (
    <>
      {word('全', !half)}
      <Icon name="arrow-left-right" size={10} color="#878787" />
      {word('半', half)}
    </>
  );
});

const styles = StyleSheet.create({
  more: { flexDirection: 'row', gap: 4 },
  switch: { flexDirection: 'row', justifyContent: 'space-evenly', backgroundColor: '#FFECDB' },
  word: { width: 16, overflow: 'hidden', borderRadius: 2, color: '#878787' },
  inForce: { color: tones.white, backgroundColor: ORANGE },
});
