import { makeAutoObservable, runInAction } from 'mobx';
import { errorMsgTranslator } from '@/app/lib/coreUtils';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { serverMark } from '@/app/net/domains';
import { post } from '@/app/net/httpClient';

/** The picture whose characters the login, registration and binding forms ask for. */
class Captcha {
  /** Its address; empty while a new one is on its way. */
  InvitationCode = '';
  InvitationError: { error: string } | null = null;

  private readonly requests = latest();

  constructor() {
    makeAutoObservable<this, 'requests'>(this, { requests: false }, { autoBind: true });
  }

  async getInvitationCode(): Promise<void> {
    const isLatest = this.requests.start();
    this.InvitationError = null;
    this.InvitationCode = '';
    const result = await outcomeOf(async () => {
      const address = await post('CAPTCHA');
      if (typeof address !== 'string' || !address) throw new Error('the reply is no picture');
      return address;
    });
    // The server knows only the newest picture.
    if (!isLatest()) return;
    runInAction(() => {
      if (result.ok) this.InvitationCode = result.data;
      else
        this.InvitationError = {
          error: `${serverMark()} - ${errorMsgTranslator(result.error) ?? '异常,请稍候重试。'}`,
        };
    });
  }
}

export const captcha = new Captcha();
