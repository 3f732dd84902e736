import { makeAutoObservable } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { auth } from '@/app/session/auth';
import { changeBinding } from '@/app/session/changeBinding';

/** What guards the money that leaves an account. */
class SecurityCenterStore {
  /** What may be his first fund password: he sent it, and the answer was lost. */
  private readonly unsure = new Set<string>();

  constructor() {
    makeAutoObservable<this, 'unsure'>(this, { unsure: false });
    userBound(() => this.unsure.clear());
  }

  /**
   * Sets fund password and legal name. Where the answer was lost, the user record tells that one is set: it is this one
   * unless that of another one was lost too.
   */
  bindUserConfig(form: { realName: string; fundsPassword: string }): Promise<Outcome> {
    const send = async () => {
      const result = await outcomeOf(() => post('BINDUSERCONFIG', form));
      if (result.ok) auth.editUser({ isSetFundPassword: 1, realName: form.realName });
      else if (mayBeBooked(result.error)) this.unsure.add(form.fundsPassword);
      return result;
    };
    const isTaken = () => isOn(auth.user.isSetFundPassword) && this.unsure.size === 1;
    return changeBinding(send(), undefined, isTaken);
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
