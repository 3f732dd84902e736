import { makeAutoObservable, runInAction } from 'mobx';
import { LOADING_STATUS, type LoadingStatus } from '@/app/lib/appConstants';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';

interface Feedback {
  description: string;
  /** 0 a fault, 1 about bets, 2 anything else. */
  type: number;
  contact: string;
}

/** Sends what players have to say, with at most one photo. */
class FeedbackStore {
  uploadStatus: LoadingStatus = LOADING_STATUS.NONE;

  /** Where the server keeps the photo; empty without one, and when it couldn't be sent. */
  private imageUrl = Promise.resolve('');
  private readonly photos = latest();

  constructor() {
    makeAutoObservable<this, 'imageUrl' | 'photos'>(this, { imageUrl: false, photos: false }, { autoBind: true });
  }

  /** Takes the place of the photo before it. `file` is a data address. */
  uploadImage(file: string) {
    const isLatest = this.photos.start();
    this.uploadStatus = LOADING_STATUS.LOADING;
    this.imageUrl = outcomeOf(() => post<string>('UPLOAD', { file })).then((result) => {
      const address = result.ok && typeof result.data === 'string' ? result.data : '';
      runInAction(() => {
        if (isLatest()) this.uploadStatus = address ? LOADING_STATUS.SUCCESS : LOADING_STATUS.FAILED;
      });
      return address;
    });
  }

  /** Waits for the photo if it is still on its way. */
  async seedFeedback(feedback: Feedback): Promise<Outcome> {
    const file = await this.imageUrl;
    return outcomeOf(() => post<void>('SEEDFEEDBACK', { file, ...feedback }));
  }

  /** Forgets the photo. */
  clearUrl() {
    this.photos.drop();
    this.imageUrl = Promise.resolve('');
    this.uploadStatus = LOADING_STATUS.NONE;
  }
}

export const feedback = new FeedbackStore();
