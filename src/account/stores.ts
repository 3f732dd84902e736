import { addStores } from '@/app/lib/stores';
import { feedback } from './feedback/feedbackStore';
import { login } from './login/loginStore';
import { member } from './member/memberStore';

export const accountStores = addStores({ feedback, login, member });
