import { observer } from 'mobx-react-lite';
import { type RefObject, useCallback, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { optionOdds } from '@/lottery/engine/counting/playOdds';
import { positionLabel } from '@/lottery/engine/positions';
import { lotteryStores } from '@/lottery/stores';
import { DeepPicker } from '@/lottery/widgets/pickers/DeepPicker';
import { PickerFrame } from '@/lottery/widgets/pickers/PickerFrame';
import { showToast } from '@/ui/dialogs/toast';
import { BettingFrame } from './BettingFrame';
import { showPlayChooser } from './PlayChooser';

/** Ten rows, of which a random bet takes one. */
const TEN_RANKS = 'dingweidan_dingweidan_di1_10ming';

/** Betting on a lottery whose plays are picked in rows or typed in. */
export const DeepLotteryScreen = observer(function DeepLotteryScreen() {
  const { deep } = useStores(lotteryStores).lottery;
  const { summary } = deep;
  const frame = useRef<ScrollView>(null);
  const rowTops = useRef<number[]>([]);
  const keepTop = useCallback((row: number, top: number) => {
    rowTops.current[row] = top;
  }, []);

  function random() {
    const select = deep.picks.random()?.select;
    if (!select || typeof select === 'string') return;
    if (deep.layout?.name !== TEN_RANKS) {
      showToast(`机选号 ${select.map((row) => row.join(',')).join(',')}`);
      return;
    }
    const row = select.findIndex((picks) => picks.length);
    showToast(`${deep.layout.select?.[row]?.label} ${select[row]?.join(',')}`);
    frame.current?.scrollTo({ y: rowTops.current[row] });
  }

  return (
    <BettingFrame
      kind="deep"
      record={useParams('DeepLottery')}
      title={positionLabel(summary.name, summary.gameEnName)}
      choosePlay={showPlayChooser}
      random={random}
      pickers={(closeHistory) => <Pickers frame={frame} onType={closeHistory} onRowPlace={keepTop} />}
    />
  );
});

interface PickersProps {
  frame: RefObject<ScrollView | null>;
  onType: () => void;
  onRowPlace: (row: number, top: number) => void;
}

const Pickers = observer(function Pickers({ frame, ...picker }: PickersProps) {
  const play = useStores(lotteryStores).lottery.deep.layout;
  if (!play) return null;
  return (
    <PickerFrame key={play.name} ref={frame} odds={optionOdds(play) ? undefined : play.maxOdds} rule={play}>
      <DeepPicker {...picker} />
    </PickerFrame>
  );
});
