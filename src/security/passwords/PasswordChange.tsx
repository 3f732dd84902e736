import type { ReactNode } from 'react';
import type { Outcome } from '@/app/lib/outcome';
import { goBack } from '@/app/navigation/navigation';
import { showToast } from '@/ui/dialogs/toast';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { Screen } from '@/ui/screen/Screen';
import { Form } from '../shared/Form';
import { useSubmit } from '../shared/useSubmit';
import { useTrimmed } from '../shared/useTrimmed';

type Words = Pick<TextFieldProps, 'label' | 'placeholder'>;

interface Props {
  title: string;
  words: Record<'old' | 'next' | 'again', Words>;
  /** What all three fields share. */
  fields: Pick<TextFieldProps, 'maxLength' | 'inputMode' | 'labelWidth' | 'autoComplete'>;
  /** The server holds it; here it is only told. */
  rule: ReactNode;
  /** Said when the new password and its repetition differ. Without it the button waits until they don't. */
  mismatchText?: string;
  change: (old: string, next: string, again: string) => Promise<Outcome<unknown>>;
}

/** The old password, and the new one twice. */
export function PasswordChange({ title, words, fields, rule, mismatchText, change }: Props) {
  const old = useTrimmed();
  const next = useTrimmed();
  const again = useTrimmed();
  const { submit, ...sending } = useSubmit();
  const matches = next.value === again.value;
  const isFilled = Boolean(old.value && next.value && again.value && (matches || mismatchText));

  function send() {
    if (!matches) return showToast(mismatchText);
    return submit(() => change(old.value, next.value, again.value), { onSent });
  }

  return (
    <Screen title={title}>
      <Form {...sending} rule={rule} submitText="确定" isFilled={isFilled} onSubmit={send}>
        <PasswordField {...fields} {...words.old} {...old} />
        <TextField secureTextEntry autoComplete="new-password" {...fields} {...words.next} {...next} />
        <TextField secureTextEntry autoComplete="new-password" {...fields} {...words.again} {...again} />
      </Form>
    </Screen>
  );
}

function onSent(isOnTop: () => boolean) {
  if (isOnTop()) goBack();
  showToast('修改成功！');
}
