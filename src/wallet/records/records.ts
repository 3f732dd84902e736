import type { Figure, Switch } from '@/app/lib/records';

interface MoneyRecord {
  /** Of the transaction. */
  no?: Figure;
  typeId?: Figure;
  typeName?: string;
  amount?: Figure;
  time?: string;
  remark?: string;
}

export interface RechargeRecord extends MoneyRecord {
  /** "wait", "success", "fail" or "close". */
  status?: string;
  rechargeDiscount?: Figure;
  afterBalance?: Figure;
  requiredAmount?: Figure;
}

export interface WithdrawRecord extends MoneyRecord {
  statusId?: Figure;
  statusName?: string;
  handlingCharge?: Figure;
  balance?: Figure;
}

/** A deposit, and how much has been bet of what it asks for. */
export interface WithdrawAuditEntry {
  /** It may be withdrawn. */
  status?: Switch;
  rechargeAmount?: Figure;
  discountAmount?: Figure;
  needBetAmount?: Figure;
  realBetAmount?: Figure;
  startTime?: Figure;
  endTime?: Figure;
}
