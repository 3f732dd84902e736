import { useStores } from '@/app/lib/stores';
import { recordTime } from '@/app/lib/timeText';
import type { AccountRecord } from '@/app/session/auth/accountRecords';
import { RecordRow } from '@/ui/lists/Row';
import { RecordScreen } from './RecordScreen';

/** Movements of this type are dated by when they were made, not by when they were booked. */
const DATED_BY_CREATION = 7;

const renderRow = ({ typeId, typeName = '', time, createTime, amount = '', remark }: AccountRecord) => (
  <RecordRow
    title={typeName}
    note={recordTime((Number(typeId) === DATED_BY_CREATION && createTime) || time)}
    sum={String(amount)}
    sumTone={Number(amount) > 0 ? 'primary' : 'main'}
    state={remark}
  />
);

export function AccountDetailsScreen() {
  return <RecordScreen byDate title="账户明细" store={useStores().auth} renderRow={renderRow} />;
}
