import { makeAutoObservable } from 'mobx';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';

/** What guards the money that leaves an account. */
class SecurityCenterStore {
  constructor() {
    makeAutoObservable(this);
  }

  /** Sets fund password and legal name. Once the server has taken them, nothing makes a failure of it any more. */
  async bindUserConfig(form: { realName: string; fundsPassword: string }): Promise<Outcome> {
    const result = await outcomeOf(() => post('BINDUSERCONFIG', form));
    if (!result.ok) return result;
    await auth.refresh();
    return succeeded();
  }
}

export const securityCenter = new SecurityCenterStore();
