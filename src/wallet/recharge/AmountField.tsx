import { withPlainPoint } from '@/app/lib/money';
import { showToast } from '@/ui/dialogs/toast';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';

const WRONG_AMOUNT = '请输入正确金额！';

/** The amount of a deposit. What isn't one is refused whole: a pasted "1,000" or "-5" never turns into another sum. */
export function AmountField({ onChange, ...field }: TextFieldProps) {
  function take(typed: string) {
    const text = withPlainPoint(typed).replace(/^\./, '0.');
    if (!/^(\d+\.?\d*)?$/.test(text)) showToast(WRONG_AMOUNT);
    else if (!/\d\.\d{3}/.test(text)) onChange(text);
  }
  return <TextField inputMode="decimal" returnKeyType="done" returnKeyLabel="确定" {...field} onChange={take} />;
}

/** Whether there is something to report. If not, the player is told. */
export function checkReportedAmount(amount: string | number): boolean {
  const isSum = Number(amount) > 0;
  if (!isSum) showToast(WRONG_AMOUNT);
  return isSum;
}
