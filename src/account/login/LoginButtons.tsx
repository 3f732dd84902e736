import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { accountStores } from '@/account/stores';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { SignInButton, SignInButtons } from './SignInButton';

interface Props {
  isIncomplete: boolean;
  onSubmit: (asAgent: boolean) => Promise<void>;
}

/** One way in, or two from an address where special agents may log in. */
export const LoginButtons = observer(function LoginButtons({ isIncomplete, onSubmit }: Props) {
  const { login } = useStores(accountStores);
  const [submit, isPending] = usePending(onSubmit);
  useEffect(() => void login.checkIpWhiteList(), [login]);

  return (
    <SignInButtons isWaiting={login.loading}>
      <SignInButton text="登录" disabled={isIncomplete} loading={isPending} onPress={() => submit(false)} />
      {login.loginAsProxy && !isPending ? (
        <SignInButton text="特殊代理登录" disabled={isIncomplete} onPress={() => submit(true)} />
      ) : null}
    </SignInButtons>
  );
});
