import { observer } from 'mobx-react-lite';
import { Fragment, type ReactNode } from 'react';
import { navigate } from '@/app/navigation/navigation';
import { PromptView } from '@/ui/screen/PromptView';
import { Screen } from '@/ui/screen/Screen';
import { auth } from './auth';

interface Props {
  /** Where it holds a whole screen: that screen's title. */
  title?: string;
  children: ReactNode;
}

/** What belongs to one user: it goes with his session, and starts afresh after the next login. */
export const SignedIn = observer(function SignedIn({ title, children }: Props) {
  const { userName } = auth.user;
  if (userName) return <Fragment key={userName}>{children}</Fragment>;

  return title ? (
    <Screen title={title} scroll={false}>
      <LoginPrompt />
    </Screen>
  ) : (
    <LoginPrompt />
  );
});

export const LoginPrompt = () => (
  <PromptView text="暂未登录" buttonText="登录/注册" onPress={() => navigate('Login')} />
);
