/*
 * Draws the markets chosen in the filter bar, one foldable card for each pair of odds type and
 * stage. The store supplies the chosen cards, `columnsOf` arranges the prices of each into lines
 * and columns, and a tap on a price goes back to the store's `pick`. The folds belong to this
 * component and are shared by its cards.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { LeagueFolds } from '@/sports/shared/leagueFolds';
import { Fold } from '@/ui/lists/Fold';
import { LoadingView } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { outcomeName } from '../odds/oddsNames';
import { oddsTypes, stageTypes } from '../odds/vocabulary';
import { vorselStores } from '../stores';
import { paleGrey } from '../widgets/colours';
import { cardStyles } from '../widgets/LeagueCard';
import { NoPrices } from '../widgets/NoPrices';
import { OddsButton } from '../widgets/OddsButton';
import { columnsOf } from './cardLayout';
import type { OddsCard } from './singleLeagueStore';

/** The chosen markets of the match, a card for each odds type and stage. */
export const OddsGroupList = observer(function OddsGroupList() {
  const { singleLeague } = useStores(vorselStores).vorselSports;
  const { selectedOddList, navigateParam, failure } = singleLeague;
  const [folds] = useState(() => new LeagueFolds());
  // What `follow` returns becomes the cleanup, so the folds stop following when the list unmounts.
  useEffect(() => folds.follow(), [folds]);

  // The hooks above have to stay before this return, as React needs the same ones in every render.
  if (singleLeague.isLoading) return <LoadingView />;
  // `failure` is told only when there is no card to show. With cards present, a failed load leaves
  // them standing. A retry opens the same match again and does nothing before a match is known.
  if (selectedOddList.length === 0) {
    return (
      <NoPrices
        failure={failure}
        emptyText="暂无盘口"
        onRetry={() => navigateParam && singleLeague.open(navigateParam)}
      />
    );
  }
  // Odds type and stage together identify a card, so it keeps its identity when its prices are
  // replaced.
  return selectedOddList.map((card) => <Market key={card.oddsType + card.stage} card={card} folds={folds} />);
});

/**
 * An observer of its own, so that what one card reads redraws that card without the whole list.
 */
const Market = observer(function Market({ card, folds }: { card: OddsCard; folds: LeagueFolds }) {
  const { singleLeague } = useStores(vorselStores).vorselSports;
  const { matchData, navigateParam, matchDetailConverstionResult } = singleLeague;
  const title = `${oddsTypes[card.oddsType]} - ${stageTypes[card.stage] ?? card.stage}`;
  // The schedule id is part of the fold's id because the folds outlive a change of match in the
  // popup. Without it, a card closed in one match would be closed in the next one too.
  const id = `${navigateParam?.scheduleId} ${title}`;
  // The outer array holds one line for each entry of `card.gameIds`, in the same order, since the
  // index is used for the key below. Each line holds columns, and each column its name and a stack
  // of prices.
  const games = columnsOf(card, navigateParam?.sportType ?? '', matchData ?? {}, matchDetailConverstionResult);
  // The names are taken from the first line alone and stand once above all lines. Without any name
  // there the whole row is left out.
  const hasNames = games[0]?.some(({ name }) => name);

  // For `1x2` the button shows just the centred price, and the outcome is told by the column's
  // name. Other types print the outcome's name and the price at opposite ends.
  return (
    <Fold
      title={title}
      open={folds.isOpen(id)}
      onChange={(isOpen) => folds.setOpen(id, isOpen)}
      style={[cardStyles.row, cardStyles.first, cardStyles.last]}
      headStyle={styles.head}
    >
      <View style={styles.body}>
        {hasNames ? (
          <View style={[styles.line, styles.names]}>
            {games[0]?.map(({ name, cells }) => (
              <Txt key={cells[0]?.gameId} size={13} tone="done" center lines={2} style={styles.column}>
                {name}
              </Txt>
            ))}
          </View>
        ) : null}
        {games.map((columns, place) => (
          <View key={card.gameIds[place]} style={styles.line}>
            {columns.map(({ name = '', cells }) => (
              <View key={cells[0]?.gameId} style={styles.column}>
                {cells.map((entry) => (
                  <OddsButton
                    key={entry.gameId}
                    gameId={entry.gameId}
                    odds={entry.odds}
                    text={card.oddsType === '1x2' ? undefined : outcomeName(entry)}
                    about={`${title} ${name}`.trim()}
                    style={card.oddsType === '1x2' ? alone : spread}
                    onPick={singleLeague.pick}
                  />
                ))}
              </View>
            ))}
          </View>
        ))}
      </View>
    </Fold>
  );
});

const styles = StyleSheet.create({
  head: { paddingHorizontal: space.small },
  body: { gap: 8, padding: space.small },
  line: { flexDirection: 'row', gap: 8 },
  names: { alignItems: 'center' },
  column: { flex: 1, gap: 8 },
  button: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.small,
    borderRadius: 15,
    backgroundColor: paleGrey,
  },
  alone: { justifyContent: 'center' },
  spread: { justifyContent: 'space-between' },
});
/**
 * Built once after `styles`, so each render hands the buttons the same array instead of a new one.
 */
const alone = [styles.button, styles.alone];
const spread = [styles.button, styles.spread];
