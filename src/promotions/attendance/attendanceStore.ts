import { makeAutoObservable, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { isOn, type Switch } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { serverToday } from '@/app/net/clock';
import { post } from '@/app/net/httpClient';
import { platformName } from '@/platform/platformName';
import type { CouponGift } from '../coupons/couponTerms';
import { claim, claimKind } from '../shared/claim';

const SIGNED_ALREADY = 400007;

export const signIns = claimKind('attendance');

interface SignInStatus {
  signed?: Switch;
  daily?: number | string;
}

/** How far the user has come with his daily sign-ins. */
class AttendanceStore {
  signedIn = false;
  signInDay = 0;
  /** Whether the server has said so. Until it has, nothing can be said of his days. */
  status: 'none' | 'known' | 'failed' = 'none';

  /** Of the platform's, on which all this was true; the next one begins without a sign-in. */
  private day = '';
  private readonly checks = latest();

  constructor() {
    makeAutoObservable<this, 'checks' | 'day'>(this, { checks: false, day: false }, { autoBind: true });
    userBound(this.forget);
  }

  async checkSign({ quiet = false } = {}): Promise<Outcome<unknown>> {
    const isLatest = this.checks.start();
    const day = serverToday();
    if (this.day && this.day !== day) this.forget();
    const check = await outcomeOf(() => post<SignInStatus>('CHECKDAILYSIGN', { terminal: platformName }, { quiet }));
    runInAction(() => {
      if (!isLatest()) return;
      if (check.ok) this.setStatus(check.data, day);
      if (check.ok || this.status !== 'known') this.status = check.ok ? 'known' : 'failed';
    });
    return check;
  }

  /** Answers the coupons that it has won, and whether he had signed in today before. */
  async signIn(): Promise<{ won: CouponGift[]; wasSigned: boolean }> {
    const result = await claim(signIns, () =>
      post<{ list?: CouponGift[] }>('POSTATTENDANCE', { terminal: platformName }),
    );
    const wasSigned = result.status === 'failed' && result.error.errorcode === SIGNED_ALREADY;
    if (wasSigned) result.error.propagate = false;
    const isSigned = wasSigned || result.status === 'sent';
    // That much is known, whatever becomes of the check.
    if (isSigned) this.setStatus({ signed: 1, daily: this.signInDay });
    if (isSigned || result.status === 'unknown') void this.checkSign({ quiet: true });
    const list = result.status === 'sent' ? result.data?.list : undefined;
    return { won: Array.isArray(list) ? list : [], wasSigned };
  }

  private forget() {
    this.setStatus({}, '');
    this.status = 'none';
  }

  private setStatus({ signed, daily }: SignInStatus = {}, day = serverToday()) {
    this.signedIn = isOn(signed);
    this.signInDay = Number(daily) || 0;
    this.day = day;
  }
}

export const attendance = new AttendanceStore();
