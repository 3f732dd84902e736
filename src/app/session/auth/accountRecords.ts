import { MoneyRecords } from '../moneyRecords';

/** One movement of the balance. */
export interface AccountRecord {
  typeId?: number | string;
  typeName?: string;
  time?: string;
  createTime?: string;
  /** Below 0 for what has gone out. */
  amount?: number | string;
  remark?: string;
}

/** What has come and gone on the user's account. */
export const accountRecords = new MoneyRecords<AccountRecord>('DETAILRECORDS', 'DETAILTYPES');
