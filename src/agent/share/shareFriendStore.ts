/*
 * Loads the invitation data through one shared load and empties it when userBound calls back.
 */
import { makeAutoObservable } from 'mobx';
import { asRecord } from '@/app/lib/asRecord';
import { marked } from '@/app/lib/marked';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { ShareFriendsInfo } from '../records';

/** The user's own invitation: code, link and QR picture. */
class ShareFriendStore {
  loading = false;
  data: ShareFriendsInfo = {};

  readonly getShareData = sharedLoad(async () => {
    const result = await marked(this, 'loading', async () =>
      asRecord(await post<ShareFriendsInfo>('GETSHAREFRIENDSINFO')),
    );
    // marked hands a failure back as a result, so it is thrown again for sharedLoad to see. The
    // earlier data stays.
    if (!result.ok) throw result.error;
    this.setData(result.data);
  });

  constructor() {
    // getShareData is left out, so MobX keeps the function as sharedLoad made it. setData becomes
    // an action, which the write after the await needs.
    makeAutoObservable(this, { getShareData: false });
    userBound(() => this.setData({}));
  }

  private setData(data: ShareFriendsInfo) {
    this.data = data;
  }
}

export const shareFriend = new ShareFriendStore();
