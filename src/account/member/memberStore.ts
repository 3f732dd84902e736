import { makeAutoObservable, runInAction } from 'mobx';
import { sessionNumber } from '@/app/lib/userBound';
import { setStorageItem, storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { recharge } from '@/wallet/recharge/rechargeStore';
import { withDraw } from '@/wallet/withdraw/withDrawStore';

const GUIDELINE_MARK = '@showGuidelines';

/** What the member centre asks for and remembers by itself. */
class MemberStore {
  /** A newcomer still has to be shown the two rows that give something away. */
  isGuidelinOneVisible = false;

  private askedAsVisitorIn: number | undefined;

  constructor() {
    makeAutoObservable<this, 'askedAsVisitorIn'>(this, { askedAsVisitorIn: false }, { autoBind: true });
  }

  /**
   * The site may offer a direct recharge to everybody, or refuse to tell a visitor: for him it is asked once, and its
   * no leads to no login.
   */
  loadWithdrawConfigs() {
    const isVisitor = !auth.isLogin;
    if (isVisitor && this.askedAsVisitorIn === sessionNumber()) return;
    if (isVisitor) this.askedAsVisitorIn = sessionNumber();
    for (const load of [withDraw.getWithdrawConfig(), recharge.getRechargeInsteadWithdrawConfig()]) {
      void load.then((result) => {
        if (isVisitor && !result.ok) result.error.propagate = false;
      });
    }
  }

  async checkGuideline(): Promise<void> {
    const isSeen = await storage.load(GUIDELINE_MARK).then(
      () => true,
      () => false,
    );
    runInAction(() => {
      this.isGuidelinOneVisible = !isSeen;
    });
  }

  /** It closes even when its mark can't be kept: then it comes again at the next start. */
  closeGuideline() {
    this.isGuidelinOneVisible = false;
    void setStorageItem(GUIDELINE_MARK, 'showGuidelines');
  }
}

export const member = new MemberStore();
