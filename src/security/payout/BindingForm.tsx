import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { tellAndShowMember } from '@/account/tellAndShowMember';
import type { Failure, Outcome } from '@/app/lib/outcome';
import { useStores } from '@/app/lib/stores';
import { useReturn } from '@/app/navigation/useReturn';
import { ContactButton } from '@/app/session/ContactButton';
import { CaptchaField } from '@/ui/fields/CaptchaField';
import { TextField } from '@/ui/fields/TextField';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Form, type FormProps } from '../shared/Form';
import { useSubmit } from '../shared/useSubmit';
import { useTrimmed } from '../shared/useTrimmed';

/** What the fields of a binding take at most. */
export const LONGEST = 32;

interface Props extends Pick<FormProps, 'lead' | 'beside'> {
  title: string;
  onBack?: () => unknown;
  submitText?: string;
  captchaLength?: number;
  /** A refusal leaves the picture until it is tapped. */
  keepsCaptcha?: boolean;
  /** Undefined while one of the rows is empty. */
  bind: ((captcha: string) => Promise<Outcome>) | undefined;
  /** Answers false to send nothing. */
  beforeSending?: () => boolean;
  onFailed?: (error: Failure) => unknown;
  /** The rows above the captcha. */
  children: ReactNode;
}

/** The screen that binds a payout account: rows, a captcha, and the member centre at its end. */
export const BindingForm = observer(function BindingForm(props: Props) {
  const { title, onBack, submitText = '确认', captchaLength = LONGEST, bind, lead, beside, children } = props;
  const { auth } = useStores();
  const captcha = useTrimmed();
  const { submit, ...sending } = useSubmit(title);

  useEffect(() => void auth.getInvitationCode(), [auth]);
  // A login in between has used the picture up.
  useReturn(() => void auth.getInvitationCode());

  function send() {
    if (!bind || props.beforeSending?.() === false) return;
    return submit(() => bind(captcha.value), {
      onSent: (isOnTop) => tellAndShowMember('绑定成功', isOnTop),
      onFailed(error) {
        props.onFailed?.(error);
        if (!props.keepsCaptcha) void auth.getInvitationCode();
      },
    });
  }

  return (
    <Screen header={<PageHeader headerTitle={title} headerRight={() => <ContactButton />} onPressBack={onBack} />}>
      <Form
        {...sending}
        lead={lead}
        beside={beside}
        submitText={submitText}
        isFilled={Boolean(bind && captcha.value)}
        onSubmit={send}
      >
        {children}
        <CaptchaField
          label="验证码"
          maxLength={captchaLength}
          picture={auth.InvitationCode}
          failed={Boolean(auth.InvitationError)}
          onRenew={auth.getInvitationCode}
          {...captcha}
        />
      </Form>
    </Screen>
  );
});

/** A row that is only read. */
export function FixedRow({ label, value = '' }: { label: string; value?: string }) {
  return <TextField label={label} editable={false} value={value} onChange={() => undefined} />;
}
