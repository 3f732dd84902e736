/*
 * Requests the latest draws together with the Mark Six settings and lists one pressable row for
 * each draw, which leads to the detail screen of its lottery. `load` runs on mount, and again on
 * return if the flat lottery store has been replaced or its settings are still empty. Rows go from
 * the result store to `LatestDrawRow`, which splits the numbers, and on to `DigitalResultRow`,
 * which draws them by category.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isEmptyReply } from '@/app/lib/asRecord';
import { serverText } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import { wait } from '@/app/lib/wait';
import { navigate } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { lotteryStores } from '@/lottery/stores';
import type { LatestDraw } from '@/results/resultStore';
import { resultStores } from '@/results/stores';
import { Press } from '@/ui/controls/Press';
import { PagedRows } from '@/ui/lists/PagedListView';
import { GamePicture } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { SCROLL_END, space, surfaces } from '@/ui/tokens/look';
import { DigitalResultRow } from './DigitalResultRow';
import { drawListStyles } from './drawListStyles';

/**
 * A pull waits this long before `pullResult` is even called.
 */
const PULL_WAIT = 2000;

/** The latest draw of every lottery. Each row bears its issue and time; a pull renews them. */
export const DigitalResults = observer(function DigitalResults() {
  const { result, lottery } = useStores(resultStores, lotteryStores);
  // The store that `load` last used, compared by identity. It is a ref because changing it needs
  // no redraw.
  const loadedWith = useRef(lottery.flat);

  function load() {
    // Without this update every later return would find a different store and load again.
    loadedWith.current = lottery.flat;
    // Neither request waits for the other, so draws can appear before their colours are known.
    void lottery.flat.getMarksixConfig();
    void result.getResult();
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it is first shown
  useEffect(load, []);
  // Again after a flat lottery, whose screen leaves a fresh store behind, and while the balls have no colours.
  useReturn(() => void ((loadedWith.current !== lottery.flat || isEmptyReply(lottery.flat.config)) && load()));

  // While `loading` is set the list gets no rows, even if older draws are stored. A draw without a
  // `lotteryId` is keyed by its place, such as `at 3`.
  return (
    <View style={drawListStyles.list}>
      <PagedRows
        list={result.draws}
        rows={result.loading ? [] : result.resultData}
        rowKey={(draw, place) => draw.lotteryId ?? `at ${place}`}
        rowKind={(draw) => String(draw.categoryId)}
        renderRow={(draw) => <LatestDrawRow draw={draw} />}
        contentStyle={{ paddingBottom: SCROLL_END }}
        onRefresh={() => wait(PULL_WAIT).then(result.pullResult)}
      />
    </View>
  );
});

/** "MM-DD HH:mm:ss" */
const drawTime = (seconds?: number) => (seconds && seconds < 1e11 ? serverText(seconds * 1000).slice(5) : '');

/**
 * The time stays blank when `prizeTime` is missing, 0, or 1e11 and above: 1700000000 is shown,
 * 1700000000000 is not.
 */
function LatestDrawRow({ draw }: { draw: LatestDraw }) {
  const { lotteryId, categoryId, lotteryName, lotteryIcon, issueNo = '', prizeTime, prizeNumber } = draw;
  // "3,5,8" becomes three texts. The check for a missing value matters, since splitting an empty
  // text gives one empty entry and so a blank ball.
  const winning = prizeNumber ? String(prizeNumber).split(',') : [];
  // Index 0 makes the balls of categories 1, 3, 4 and 13 solid; without it they would be drawn
  // hollow, like older draws.
  return (
    <Press
      feedback="tint"
      style={[drawListStyles.row, styles.row]}
      onPress={() => navigate('DigitalListDetail', { lotteryId, categoryId })}
    >
      <GamePicture kind={categoryId} uri={lotteryIcon} size={40} />
      <View style={styles.texts}>
        <View style={drawListStyles.apart}>
          <Txt size={16} lines={1} style={styles.name}>
            {lotteryName}
          </Txt>
          <Txt size={12} tone="muted" figures>
            {drawTime(prizeTime)}
          </Txt>
        </View>
        <View style={drawListStyles.apart}>
          <Txt size={12} tone="muted" figures style={styles.issue}>{`第${issueNo}期`}</Txt>
          <Icon name="chevron-right" size={15} color={surfaces.arrow} />
        </View>
        <DigitalResultRow categoryId={categoryId} item={{ ...draw, winning }} index={0} />
      </View>
    </Press>
  );
}

/**
 * The name may shrink, so a long one is cut before it pushes the time out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, gap: space.tiny },
  name: { flexShrink: 1, letterSpacing: 2.74 },
  issue: { letterSpacing: 1 },
});
