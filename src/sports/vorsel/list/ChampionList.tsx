import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPrice } from '@/sports/shared/prices';
import { Press } from '@/ui/controls/Press';
import { PagedRows } from '@/ui/lists/PagedListView';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { deepGreen, paleGrey } from '../widgets/colours';
import { cardStyles, LeagueCardHead } from '../widgets/LeagueCard';
import { NoLeagues } from './AllLeagueMatchList';
import type { AllLeagueVisit } from './allLeagueVisit';
import type { OutrightList, OutrightRow } from './outrightList';
import { SceneBar } from './SceneBar';

/** The outrights of a sport from A to Z, with an index of letters. */
export const ChampionList = observer(function ChampionList({
  visit,
  list,
}: {
  visit: AllLeagueVisit;
  list: OutrightList;
}) {
  const scroller = useRef<FlashListRef<OutrightRow>>(null);
  const [current, setCurrent] = useState('');
  useEffect(() => list.folds.follow(), [list]);

  function jumpTo(letter: string) {
    setCurrent(letter);
    void scroller.current?.scrollToIndex({ index: list.list.findIndex((row) => row.letter === letter) });
  }

  return (
    <>
      <SceneBar onSport={visit.chooseSport} />
      <View style={styles.fill}>
        <PagedRows
          list={list.pages}
          rows={list.list}
          rowKey={({ key }) => key}
          rowKind={({ kind }) => kind}
          renderRow={(row) => <Outright row={row} list={list} />}
          header={
            <Txt size={15} bold role="heading" style={styles.heading}>
              全部联赛 A-Z
            </Txt>
          }
          empty={<NoLeagues list={list} />}
          contentStyle={styles.content}
          scroller={scroller}
          onTopRow={({ letter }) => setCurrent(letter)}
        />
        <View style={styles.index}>
          {list.letters.map((letter) => (
            <LetterIndexItem
              key={letter}
              letter={letter}
              isCurrent={letter === current}
              onPress={() => jumpTo(letter)}
            />
          ))}
        </View>
      </View>
    </>
  );
});

function Outright({ row, list }: { row: OutrightRow; list: OutrightList }) {
  switch (row.kind) {
    case 'letter':
      return (
        <Txt bold style={styles.heading}>
          {row.letter}
        </Txt>
      );
    case 'league':
      return <LeagueCardHead folds={list.folds} matchId={row.matchId} title={row.title} />;
    case 'game':
      return (
        <View style={[cardStyles.row, styles.game, !row.isFirst && styles.parted]}>
          <Txt bold tone="done">
            {row.title}
          </Txt>
        </View>
      );
    default:
      return (
        <Press
          feedback={isPrice(row.entry.odds) ? 'tint' : 'none'}
          style={[cardStyles.row, styles.team, row.isLast && cardStyles.last]}
          onPress={() => list.pick(row.entry)}
        >
          <Txt lines={2} style={styles.fill}>
            {row.entry.oddsName[0]}
          </Txt>
          <Txt bold figures>
            {row.entry.odds}
          </Txt>
        </Press>
      );
  }
}

function LetterIndexItem({ letter, isCurrent, onPress }: { letter: string; isCurrent: boolean; onPress: () => void }) {
  return (
    <Press
      label={letter}
      chosen={isCurrent}
      hitSlop={{ left: 2, right: 4 }}
      style={[styles.letter, isCurrent && styles.green]}
      onPress={onPress}
    >
      {({ pressed }) => (
        <>
          <Txt size={12} tone={isCurrent ? 'white' : 'muted'}>
            {letter}
          </Txt>
          {pressed ? (
            <View style={[styles.bubble, styles.green]}>
              <View style={[styles.pointer, styles.green]} />
              <Txt size={20} bold tone="white">
                {letter}
              </Txt>
            </View>
          ) : null}
        </>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  green: { backgroundColor: deepGreen },
  content: { paddingRight: space.medium, paddingBottom: space.large },
  heading: { paddingTop: space.small, paddingHorizontal: space.regular },
  game: { padding: space.small },
  parted: { borderTopWidth: 3, borderTopColor: paleGrey },
  team: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.small,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: surfaces.line,
  },
  index: { position: 'absolute', top: 0, right: 4, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  // All letters fit a small phone.
  letter: { width: 23, height: 23, flexShrink: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  bubble: {
    position: 'absolute',
    right: 36,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
  pointer: { position: 'absolute', right: -2, width: 14, height: 14, transform: [{ rotate: '45deg' }] },
});
