import { makeAutoObservable } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { changeBinding } from '@/app/session/changeBinding';

/** What guards the money that leaves an account. */
class SecurityCenterStore {
  constructor() {
    makeAutoObservable(this);
  }

  /** Sets fund password and legal name. */
  bindUserConfig(form: { realName: string; fundsPassword: string }): Promise<Outcome> {
    return changeBinding(outcomeOf(() => post('BINDUSERCONFIG', form)));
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
