/*
 * Shows a lottery's past draws from the shared `commonRecord`, while a `HistoryVisit` made for the
 * lottery id does the loading. Focus runs the visit's `follow`, which points the store at this
 * lottery and starts the polls; the function it returns ends them. The store holds one lottery at
 * a time, so what is read from it is first checked against this screen's own id. The hall entry
 * comes from the visit and decides whether the footer button can be pressed.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { cardBelow, goBack, makeLotteryPage, navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { resultStores } from '@/results/stores';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import type { HistoryRow } from './commonRecordStore';
import { DigitalResultRow } from './DigitalResultRow';
import { DrawCountdownHeader } from './DrawCountdownHeader';
import { drawListStyles, RESULTS_GROUND } from './drawListStyles';
import { HistoryVisit } from './historyVisit';

/**
 * Looked up only while there are no rows, so a repeat that fails leaves the rows already shown in
 * view. A load that succeeded without rows gives 'empty'.
 */
const IN_PLACE = { loading: 'loading', failed: 'failed', success: 'empty' } as const;

/** A lottery's last draws under the clock of its open issue. New draws come by themselves. */
export const DrawHistoryScreen = observer(function DrawHistoryScreen() {
  const { lotteryId, categoryId } = useParams('DigitalListDetail');
  const { commonRecord } = useStores(resultStores);
  // Kept between renders: a new visit each time would hand `useFocusEffect` a new callback, which
  // would end and restart the polls.
  const visit = useMemo(() => new HistoryVisit(lotteryId), [lotteryId]);
  useFocusEffect(visit.follow);

  // Another lottery's history may have been opened over this one.
  const isOwn = commonRecord.lotteryId === lotteryId;
  const issue = isOwn ? commonRecord.currentIssue : undefined;
  // A new visit holds back rows the store still has for this lottery until its first load has
  // ended.
  const history = isOwn && visit.state !== 'loading' ? commonRecord.history : [];
  const hall = visit.currentHall;

  function goBetting() {
    const page = makeLotteryPage(categoryId);
    // If the card below is already this lottery's page, going back avoids a second copy on top.
    // `Number` makes the ids '5' and 5 match.
    const below = cardBelow();
    if (below?.name === page && Number(below.params?.id) === Number(lotteryId)) goBack();
    else navigate(page, { id: lotteryId, categoryId });
  }

  return (
    <Screen
      header={
        <DrawCountdownHeader
          title={hall?.name ?? issue?.lotteryName}
          categoryId={categoryId}
          lotteryImage={hall?.icon}
          issue={issue}
        />
      }
      footer={<PrimaryButton text="去购彩" disabled={!hall} style={styles.button} onPress={goBetting} />}
      backgroundColor={RESULTS_GROUND}
      state={history.length > 0 ? undefined : IN_PLACE[isOwn ? visit.state : 'loading']}
      onRetry={() => visit.detailInit()}
      onRefresh={visit.pullTop}
    >
      {history.map((row, place) => (
        <PastDraw key={row.issueNo} row={row} categoryId={categoryId} isNewest={place === 0} />
      ))}
    </Screen>
  );
});

interface PastDrawProps {
  row: HistoryRow;
  categoryId: number;
  isNewest: boolean;
}

/**
 * Rows stay the same objects while only the issue or the hall changes, so `memo` skips them then.
 * A reload makes a new object for each draw it brings again.
 */
const PastDraw = memo(function PastDraw({ row, categoryId, isNewest }: PastDrawProps) {
  return (
    <View style={drawListStyles.row}>
      <View style={drawListStyles.apart}>
        <Txt size={12} tone="muted" figures>{`第 ${row.issueNo} 期`}</Txt>
        <Txt size={12} tone="muted" figures>
          {row.prizeTime}
        </Txt>
      </View>
      <DigitalResultRow categoryId={categoryId} item={row} index={isNewest ? 0 : undefined} needBottomInfo />
    </View>
  );
});

const styles = StyleSheet.create({ button: { borderRadius: 0 } });
