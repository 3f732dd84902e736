import { makeAutoObservable } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { changeBinding } from '@/app/session/changeBinding';

/** What guards the money that leaves an account. */
class SecurityCenterStore {
  /** What he has tried to set as his first fund password. */
  private readonly tried = new Set<string>();

  constructor() {
    makeAutoObservable<this, 'tried'>(this, { tried: false });
    userBound(() => this.tried.clear());
  }

  /**
   * Sets fund password and legal name. Where the answer was lost, the user record tells that one is set: it is this one
   * unless he has tried another one too.
   */
  bindUserConfig(form: { realName: string; fundsPassword: string }): Promise<Outcome> {
    this.tried.add(form.fundsPassword);
    const isTaken = () => isOn(auth.user.isSetFundPassword) && this.tried.size === 1;
    return changeBinding(
      outcomeOf(() => post('BINDUSERCONFIG', form)),
      undefined,
      isTaken,
    );
  }

  /** Changes the login password; the session goes on. */
  modifyPassWorld(form: Record<'oldPassword' | 'newPassword' | 'newPasswordConfirm', string>) {
    return outcomeOf(() => post('RESETUSERPASSWORLD', form));
  }

  changeFundsPassword(form: Record<'oldFundsPassword' | 'newFundsPassword' | 'newFundsPasswordConfirm', string>) {
    return outcomeOf(() => post('CHENGEFUNDSPASSWORLD', form));
  }
}

export const securityCenter = new SecurityCenterStore();
