import { decimal } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { useBackControl } from '@/app/navigation/backControl';
import { interactionHallNavigation } from '@/app/navigation/interactionHallNavigation';
import { goBack, navigate, resetNavigationTo } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { walletStores } from '../stores';
import { OrderRow } from './OrderRow';
import { RecordScreen } from './RecordScreen';
import { numberLine, showRecordDetail } from './recordDetail';
import type { RechargeRecord } from './records';

type States = Record<string, string | undefined>;

/** By `typeId`: paid online, transferred and reported, credited by the platform. */
const ROW_STATES: Record<string, States | undefined> = {
  1: { wait: '待支付', success: '充值成功', fail: '充值失败', close: '已关闭' },
  2: { wait: '待审核', success: '充值成功', fail: '审核未通过', close: '已关闭' },
  3: { success: '充值成功' },
};
const DETAIL_STATES: States = { wait: '待审核', success: '充值成功', fail: '充值失败', close: '未支付' };

function RechargeRow({ record }: { record: RechargeRecord }) {
  const { no, typeId, typeName, status = '', afterBalance, rechargeDiscount } = record;
  const bonus = decimal(rechargeDiscount);
  const sum = decimal(record.amount).plus(bonus).round(2).toFixed();

  const showDetail = () =>
    showRecordDetail({
      sum: `+${sum}`,
      state: DETAIL_STATES[status],
      lines: [
        no !== undefined && numberLine(no),
        { label: '交易方式', value: typeName },
        !decimal(afterBalance).eq(0) && { label: '账户余额', value: afterBalance },
        { label: '已打码金额', value: record.requiredAmount },
        { label: '系统优惠', value: rechargeDiscount },
        { label: '备注', value: record.remark },
      ],
    });

  return (
    <OrderRow
      name={typeName}
      sum={`${sum}元`}
      hasBonus={!bonus.eq(0)}
      time={record.time}
      state={ROW_STATES[String(typeId)]?.[status]}
      isOpen={status === 'wait'}
      onPress={() => void showDetail()}
    />
  );
}

export function RechargeRecordListScreen() {
  const { recharge } = useStores(walletStores);
  const { preventBack } = useParams('RechargeRecordList');

  function back() {
    if (interactionHallNavigation.needBackToInteractionLobby) {
      interactionHallNavigation.setIsInteractionLobbyBackToHome(true);
      navigate('InteractionLobby');
    } else if (preventBack) resetNavigationTo('Main', { screen: 'Member' });
    else goBack();
  }

  return (
    <>
      <RecordScreen
        title="充值记录"
        store={recharge}
        renderRow={(record) => <RechargeRow record={record} />}
        onBack={back}
      />
      {preventBack ? <SystemBack onBack={back} /> : null}
    </>
  );
}

/** Below lie the pages of a transfer that has been filed. */
function SystemBack({ onBack }: { onBack: () => void }) {
  useBackControl(onBack);
  return null;
}
