import { makeAutoObservable, runInAction } from 'mobx';
import { setStorageItem, storage } from '@/app/net/storage';

const GUIDELINE_MARK = '@showGuidelines';

/** Whether a newcomer still has to be shown the two rows that give something away. */
class MemberStore {
  isGuidelinOneVisible = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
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
