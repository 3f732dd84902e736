/*
 * Tells visitors they aren't logged in and offers a button to `Login`.
 */
import { navigate } from '@/app/navigation/navigation';
import { PromptView } from '@/ui/screen/PromptView';

export const LoginPrompt = () => (
  <PromptView text="暂未登录" buttonText="登录/注册" onPress={() => navigate('Login')} />
);
