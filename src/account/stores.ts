/*
 * Adds the account area's four stores to the app's stores under these names.
 */
import { addStores } from '@/app/lib/stores';
import { feedback } from './feedback/feedbackStore';
import { login } from './login/loginStore';
import { member } from './member/memberStore';
import { aboutus } from './settings/aboutUsStore';

export const accountStores = addStores({ aboutus, feedback, login, member });
