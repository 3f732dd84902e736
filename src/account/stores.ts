import { feedback } from './feedback/feedbackStore';
import { login } from './login/loginStore';
import { member } from './member/memberStore';

export const accountStores = { feedback, login, member };

type AccountStores = typeof accountStores;

declare module '@/app/lib/stores' {
  interface Stores extends AccountStores {}
}
