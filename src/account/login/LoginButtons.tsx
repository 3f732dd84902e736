import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { SignInButton, SignInButtons } from './SignInButton';

interface Props {
  isIncomplete: boolean;
  onSubmit: (asAgent: boolean) => Promise<void>;
}

/** One way in, or two from an address where special agents may log in. */
export const LoginButtons = observer(function LoginButtons({ isIncomplete, onSubmit }: Props) {
  const { login } = useStores();
  const [isPending, setPending] = useState(false);
  useEffect(() => void login.checkIpWhiteList(), [login]);

  async function submit(asAgent: boolean) {
    setPending(true);
    await onSubmit(asAgent);
    setPending(false);
  }

  return (
    <SignInButtons isWaiting={login.loading}>
      <SignInButton text="登录" disabled={isIncomplete} loading={isPending} onPress={() => submit(false)} />
      {login.loginAsProxy && !isPending ? (
        <SignInButton text="特殊代理登录" disabled={isIncomplete} onPress={() => submit(true)} />
      ) : null}
    </SignInButtons>
  );
});
