import { observer } from 'mobx-react-lite';
import { Fragment, type ReactNode } from 'react';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { PromptView } from '@/ui/screen/PromptView';

/** What belongs to one user: it goes with his session, and starts afresh after the next login. */
export const SignedIn = observer(function SignedIn({ children }: { children: ReactNode }) {
  const { userName } = useStores().auth.user;
  if (!userName) return <PromptView text="暂未登录" buttonText="登录/注册" onPress={() => navigate('Login')} />;
  return <Fragment key={userName}>{children}</Fragment>;
});
