import { joinStores } from '@/app/lib/joinStores';
import { accountRecords } from './auth/accountRecords';
import { captcha } from './auth/captcha';
import { currentUser } from './auth/currentUser';
import { profile } from './auth/profile';
import { rememberedLogin } from './auth/rememberedLogin';
import { signIn } from './auth/signIn';
import { site } from './auth/site';

/** Who is logged in, and the site that he is on: what nearly every screen reads. Each part has a file of its own. */
export const auth = joinStores(currentUser, signIn, site, captcha, rememberedLogin, profile, accountRecords);
