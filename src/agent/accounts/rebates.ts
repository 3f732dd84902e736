import { decimal, fixed } from '@/app/lib/money';
import type { Figure } from '@/app/lib/records';
import { showAlert } from '@/ui/dialogs/alerts';

const STEP = 0.1;

const isNumber = (value: Figure) => /^(\d+\.?\d*|\.\d+)$/.test(String(value));

/** A step up, which ends at the agent's own point. */
export function increase(value: string, max: Figure): string {
  if (!isNumber(value) || decimal(value).gte(decimal(max))) return value;
  const next = fixed(decimal(value).plus(STEP), 1);
  return decimal(next).gt(decimal(max)) ? String(max) : next;
}

/** A step down, which ends at 0. */
export function reduce(value: string): string {
  if (!isNumber(value) || decimal(value).eq(0)) return value;
  return fixed(decimal(value).gt(STEP) ? decimal(value).minus(STEP) : 0, 1);
}

/** Whether a text may stand in a rebate field. The empty one and "." may, on the way to a number. */
export function judgeRebate(text: string, max: Figure): 'ok' | 'tooFine' | 'outOfRange' {
  if (!/^\d*\.?\d*$/.test(text)) return 'outOfRange';
  if (/\.\d\d/.test(text)) return 'tooFine';
  return decimal(text).gt(decimal(max)) ? 'outOfRange' : 'ok';
}

export const orZero = (text: string) => (isNumber(text) ? text : '0');

export const rebateTips = () =>
  showAlert({
    title: '',
    message: '默认值即为自身返点,代理佣金来源于下级返点与自身返点的差值。下级返点会影响下级的赔率,不建议设置过低。',
    buttons: [{ text: '我知道了' }],
  });
