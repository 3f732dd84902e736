import { observer } from 'mobx-react-lite';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { lotteryStores } from '@/lottery/stores';
import { FlatPicker } from '@/lottery/widgets/pickers/FlatPicker';
import { PickerFrame } from '@/lottery/widgets/pickers/PickerFrame';
import { showTypePicker } from '@/lottery/widgets/typePicker';
import { TabStrip } from '@/ui/controls/TabStrip';
import { showToast } from '@/ui/dialogs/toast';
import { BettingFrame } from './BettingFrame';

/** Betting on a lottery whose plays are groups of options: Mark Six and PC egg. */
export const FlatLotteryScreen = observer(function FlatLotteryScreen() {
  const { flat } = useStores(lotteryStores).lottery;

  async function choosePlay() {
    const { types, type } = flat;
    const label = await showTypePicker({
      options: types.map((one) => ({ key: one.label, title: one.label })),
      value: type?.label,
    });
    const chosen = types.find((one) => one.label === label);
    if (chosen && chosen !== type) flat.changeLayout(chosen);
  }

  function random() {
    const labels = flat.picks.random();
    if (labels.length) showToast(`机选号 ${labels.join(',')}`);
  }

  return (
    <BettingFrame
      kind="flat"
      record={useParams('FlatLottery')}
      title={flat.summary.name}
      choosePlay={choosePlay}
      random={random}
      isShowTime={flat.stream.isShowTime}
      tickTimeHandler={flat.setStreamIsShowTime}
      pickers={() => <Pickers />}
    />
  );
});

const Pickers = observer(function Pickers() {
  const { flat } = useStores(lotteryStores).lottery;
  const { layouts, groupIndex, changeGroup, picks, summary } = flat;
  const group = picks.layout;
  if (!group) return null;
  return (
    <>
      {layouts.length > 1 ? (
        <TabStrip
          tabs={layouts.map(({ label, maxOdds }, place) => ({ key: place, title: label, note: maxOdds }))}
          value={groupIndex}
          onChange={changeGroup}
        />
      ) : null}
      <PickerFrame
        key={group.name}
        odds={group.name === 'temabaosan' ? group.method[0]?.maxOdds : undefined}
        rule={group.rule}
      >
        <FlatPicker picks={picks} category={summary.category} />
      </PickerFrame>
    </>
  );
});
