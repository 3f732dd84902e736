import { makeAutoObservable, runInAction } from 'mobx';
import { LOADING_STATUS, type LoadingStatus } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { UserRecord } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { authHolder } from '../authHolder';
import { currentUser } from './currentUser';

/** What a user can change about himself. */
class Profile {
  /** Those that the platform offers. */
  userPictures: { list: string[]; loadingStatus: LoadingStatus } = { list: [], loadingStatus: LOADING_STATUS.NONE };
  updateUserPictureStatus: LoadingStatus = LOADING_STATUS.NONE;
  updateUserNicknameStatus: LoadingStatus = LOADING_STATUS.NONE;
  pendingAgent = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
    userBound(() => this.setPictures(LOADING_STATUS.NONE));
  }

  async getUserPictures(): Promise<void> {
    this.setPictures(LOADING_STATUS.LOADING);
    const result = await outcomeOf(async () =>
      asList(await post<string[]>('GETUSERPICTURE', {}, cacheConfig.GET_USER_PICTURES)),
    );
    if (result.ok) this.setPictures(LOADING_STATUS.SUCCESS, result.data);
    else this.setPictures(LOADING_STATUS.FAILED);
  }

  /** `head` is the place of the chosen picture in the list. */
  updateUserPicture({ head }: { head: number }): Promise<Outcome> {
    return this.update('updateUserPictureStatus', { userPic: this.userPictures.list[head] }, async () => {
      await post('UPDATEUSERPICTURE', { head });
      // For the stored record alone: the change has been made, whatever becomes of that.
      void authHolder.getUserinfo().catch(() => undefined);
    });
  }

  initUserPictureStatus() {
    this.updateUserPictureStatus = LOADING_STATUS.NONE;
  }

  updateUserNickname({ nickname }: { nickname: string }): Promise<Outcome> {
    return this.update('updateUserNicknameStatus', { nickname }, () => post<void>('UPDATEUSERNICKNAME', { nickname }));
  }

  initUserNicknameStatus() {
    this.updateUserNicknameStatus = LOADING_STATUS.NONE;
  }

  applyAgent(form: object): Promise<Outcome> {
    return marked(this, 'pendingAgent', () => post<void>('APPLYAGENT', form));
  }

  private async update(
    status: 'updateUserPictureStatus' | 'updateUserNicknameStatus',
    change: Partial<UserRecord>,
    send: () => Promise<void>,
  ): Promise<Outcome> {
    this[status] = LOADING_STATUS.LOADING;
    const result = await outcomeOf(send);
    runInAction(() => {
      this[status] = result.ok ? LOADING_STATUS.SUCCESS : LOADING_STATUS.FAILED;
      if (result.ok) currentUser.editUser(change);
    });
    return result;
  }

  private setPictures(loadingStatus: LoadingStatus, list: string[] = []) {
    this.userPictures = { list, loadingStatus };
  }
}

export const profile = new Profile();
