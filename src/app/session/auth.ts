import { accountRecords } from './auth/accountRecords';
import { captcha } from './auth/captcha';
import { currentUser } from './auth/currentUser';
import { profile } from './auth/profile';
import { rememberedLogin } from './auth/rememberedLogin';
import { signIn } from './auth/signIn';
import { site } from './auth/site';

type Members<Part> = Pick<Part, keyof Part>;

interface AuthStore
  extends Members<typeof currentUser>,
    Members<typeof signIn>,
    Members<typeof site>,
    Members<typeof captcha>,
    Members<typeof rememberedLogin>,
    Members<typeof profile>,
    Members<typeof accountRecords> {}

/**
 * Who is logged in, and the site that he is on: what nearly every screen reads. It is one store made of parts, each in a
 * file of its own; their fields and actions are read, set and called here as if they stood here.
 */
export const auth = {} as AuthStore;

for (const part of [currentUser, signIn, site, captcha, rememberedLogin, profile, accountRecords]) {
  // MobX keeps actions and derived values on the store itself, not on its class.
  for (const name of Object.getOwnPropertyNames(part)) {
    Object.defineProperty(auth, name, {
      configurable: true,
      get: () => Reflect.get(part, name),
      set: (value) => Reflect.set(part, name, value),
    });
  }
}
