/*
 * Loads one match or outright market into the shared `sportDetail` store and shows it as a table.
 * `params.type` chooses both the table and what the header names, while `params.sport` chooses the
 * periods of a match. The header is drawn from the same detail and stays up with blank names while
 * the body shows loading or failure.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { isSet } from '@/results/isSet';
import { resultStores } from '@/results/stores';
import { Table } from '@/ui/lists/Table';
import { Icon } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { entriesOf, type ResultDetail } from './records';
import { detailCell, PERIODS } from './scores';

/** A finished match period by period, or an outright market with its winners marked. */
export const SportDetailScreen = observer(function SportDetailScreen() {
  const params = useParams('SportDetail');
  // `getMatchDetail` is called without its store and is a dependency of the effect below, so it
  // has to be bound and stay the same function. A new one on each render would load again each
  // time.
  const { loading, dataDetail, getMatchDetail } = useStores(resultStores).sportDetail;
  // Before it is painted: the store still holds the last match.
  useLayoutEffect(() => void getMatchDetail(params), [getMatchDetail, params]);
  const isMatch = params.type === 'match';
  // A sport that `PERIODS` lacks gives undefined, and then neither table is drawn.
  const periods = PERIODS[params.sport];

  return (
    <Screen
      header={<DetailHeader detail={dataDetail} isMatch={isMatch} />}
      scroll={false}
      aboveEdge
      state={dataDetail ? undefined : loading ? 'loading' : 'failed'}
      onRetry={() => getMatchDetail(params)}
    >
      {!dataDetail || !periods ? null : isMatch ? (
        <ScoreTable detail={dataDetail} periods={periods} />
      ) : (
        <EntrantTable detail={dataDetail} />
      )}
    </Screen>
  );
});

function DetailHeader({ detail, isMatch }: { detail?: ResultDetail; isMatch: boolean }) {
  // Both names of a match take an equal share of the width, which keeps the VS in the middle
  // however long they are. `style` comes last, so it can override the alignment.
  const name = (text?: string, style?: object) => (
    <Txt size={16} tone="white" bold lines={1} style={[styles.name, style]}>
      {text}
    </Txt>
  );
  const title = () => (
    <View role="heading" style={styles.title}>
      {isMatch ? (
        <>
          {name(detail?.homeName, styles.home)}
          <View style={styles.versus}>
            <Txt size={13} tone="primary" style={styles.heaviest}>
              VS
            </Txt>
          </View>
          {name(detail?.guestName)}
        </>
      ) : (
        name(detail?.matchName, styles.competition)
      )}
    </View>
  );
  // The first ten characters are taken as the day: '2024-05-01 20:00:00' gives '2024-05-01'. A
  // missing time gives an empty text.
  const day = String((isMatch ? detail?.beginTime : detail?.endTime) ?? '').slice(0, 10);
  // Without a day the tag is invisible but still holds a space, so it keeps its height and the
  // header doesn't jump when the detail arrives.
  return (
    <View style={styles.header}>
      <Rings x="92%" y={20} />
      <PageHeader isAlphaZero headerCenter={title} rightWidth={34} />
      <Txt size={12} tone="white" figures center style={[styles.day, !day && styles.unseen]}>
        {day || ' '}
      </Txt>
    </View>
  );
}

/**
 * Each entry of `periods` is a row: its key is the label, its value what `detailCell` looks up.
 * The order of the entries is the order on screen.
 */
const ScoreTable = ({ detail, periods }: { detail: ResultDetail; periods: Record<string, string> }) => (
  <Table
    rows={Object.entries(periods)}
    columns={[
      { title: '进球数', weight: 2, align: 'left', cell: ([label]) => label },
      ...(['home', 'guest'] as const).map((side) => ({
        title: detail[`${side}Name`] ?? '',
        weight: 1.2,
        // The same `side` picks the heading and the score, so 'home' puts its scores under
        // `homeName`.
        cell: ([, period]: [string, string]) => detailCell(detail.result, side, period),
      })),
    ]}
  />
);

const EntrantTable = ({ detail }: { detail: ResultDetail }) => (
  <Table
    rows={entriesOf(detail.resultWhole)}
    columns={[
      { title: detail.gameType ?? '', weight: 5, align: 'left', lines: 1, cell: ({ team }) => team },
      {
        title: '',
        // The text '0' is truthy in JavaScript, so a bare check of `win` would mark an entrant
        // that didn't win.
        cell: ({ win }) =>
          isSet(win) ? (
            <View role="img" aria-label="获胜">
              <Icon name="circle-check" size={18} color={tones.done} />
            </View>
          ) : null,
      },
    ]}
  />
);

const styles = StyleSheet.create({
  header: { paddingBottom: space.regular, backgroundColor: tones.primary },
  title: { width: '100%', flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.small },
  name: { flex: 1 },
  home: { textAlign: 'right' },
  competition: { textAlign: 'center' },
  versus: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: surfaces.card,
  },
  heaviest: { fontWeight: '900' },
  day: {
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: space.small,
    borderRadius: corners.tag,
    backgroundColor: 'rgba(0, 0, 0, .2)',
  },
  unseen: { opacity: 0 },
});
