import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { COLLECTION } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { getPlayContent } from '@/app/lib/coreUtils';
import { type Amount, decimal, sumOf } from '@/app/lib/money';
import { type Failure, type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { forgetReplies, get, post } from '@/app/net/httpClient';
import { tellUnknown } from '@/app/session/tellFailedChange';
import { showToast } from '@/ui/dialogs/toast';
import type { BettingStore } from './bettingStore';
import { savedOrder } from './orders';
import type { BetOrder, PlayIdMapping, SavedPlay, StoredPlay } from './types';

type Id = StoredPlay['id'];
type EditType = (typeof COLLECTION.EDIT_TYPE)[keyof typeof COLLECTION.EDIT_TYPE];

/** With one decimal: "2.0". What has more of them, such as 2.55, keeps them: it is what will be paid. */
export function stakeText(amount: Amount): string {
  const text = String(decimal(amount));
  return text.includes('.') ? text : `${text}.0`;
}

/** The Mark Six bets that a player keeps on the server to place them again. */
export class SavedPlays {
  /** What the play ids of Mark Six are called. */
  playIdMapping: PlayIdMapping = {};
  keywords = '';
  /** The ids of the checked plays, in the order of checking. */
  isCheckedCollections: Id[] = [];

  private lotteryId: number | string = '';
  private stored: StoredPlay[] = [];
  /** How many changes have been sent: a list that was asked for before one of them is out of date. */
  private changes = 0;
  /** An answer to a deletion was lost: from then on the list says what was deleted. */
  private hasLostAnswer = false;
  /** Orders whose star is on its way. */
  private readonly starring = new Set<BetOrder>();
  /** Stops following the change of users. */
  readonly dispose: () => void;

  constructor(private readonly betting: () => BettingStore) {
    makeAutoObservable<this, 'betting' | 'changes' | 'starring'>(
      this,
      { playIdMapping: observableRef, betting: false, changes: false, starring: false, dispose: false },
      { autoBind: true },
    );
    this.dispose = userBound(() => this.forgetUser());
  }

  private forgetUser() {
    this.stored = [];
    this.isCheckedCollections = [];
  }

  get collections(): SavedPlay[] {
    return this.stored.map(this.convertCollection);
  }

  /** Those that the search finds; all without one. */
  get searchCollections(): SavedPlay[] {
    return this.collections.filter(({ fullPlayName }) => fullPlayName.includes(this.keywords));
  }

  /** The stakes of the checked plays together. */
  get totalAmount(): string {
    const checked = this.stored.filter(({ id }) => this.isCheckedCollections.includes(id));
    return stakeText(sumOf(checked.map(({ amount }) => amount)));
  }

  /** Adds the names to a play. */
  convertCollection(play: StoredPlay): SavedPlay {
    const { playName = '', subPlayName = '' } = this.playIdMapping[String(play.playId).split(',')[0] ?? ''] ?? {};
    const picks = play.content || getPlayContent(play.playId, this.playIdMapping);
    return { ...play, playName, subPlayName, fullPlayName: `${playName}${subPlayName}${picks}` };
  }

  async getCollections(lotteryId: number | string): Promise<Outcome> {
    if (lotteryId !== this.lotteryId) this.stored = [];
    this.lotteryId = lotteryId;
    void this.getPlayIdMapping();
    return outcomeOf(() => this.fetchCollections(lotteryId));
  }

  private async fetchCollections(lotteryId: number | string): Promise<void> {
    const { changes } = this;
    const plays = await post<StoredPlay[]>('GETCOLLECTIONS', { lotteryId }, cacheConfig.GET_MY_COLLECTION);
    if (changes !== this.changes) {
      await forgetReplies('GETCOLLECTIONS');
      return this.fetchCollections(lotteryId);
    }
    runInAction(() => {
      if (lotteryId === this.lotteryId) this.stored = asList(plays);
    });
  }

  /** Without it the plays show without names. */
  private async getPlayIdMapping() {
    const policy = { ...cacheConfig.GET_PLAY_ID_MAPPING, quiet: true };
    await outcomeOf(async () => {
      const { url } = asRecord(await post<{ url: string }>('GETPLAYIDMAPPING', undefined, policy), 'url');
      const mapping = asRecord(await get<PlayIdMapping>(url, policy));
      runInAction(() => {
        this.playIdMapping = mapping;
      });
    });
  }

  updateKeywords(text: string) {
    this.keywords = text;
  }

  onCheckPlay({ id }: { id: Id }, isChecked: boolean) {
    const others = this.isCheckedCollections.filter((one) => one !== id);
    this.isCheckedCollections = isChecked ? [...others, id] : others;
  }

  checkOnly(plays: { id: Id }[]) {
    this.isCheckedCollections = plays.map(({ id }) => id);
  }

  /** Puts the checked plays in front of the slip, the one that was checked last first. */
  addToBetting() {
    const checked = this.isCheckedCollections.flatMap((id) => this.collections.find((play) => play.id === id) ?? []);
    this.betting().add(checked.map((play) => savedOrder(play, this.lotteryId, this.playIdMapping)).reverse());
    this.isCheckedCollections = [];
  }

  /** Whether an order of the slip is saved as it stands: its star is red. */
  isSaved(order: BetOrder): boolean {
    return this.stored.some(
      ({ id, playId, content, amount }) =>
        id === order.collectionId &&
        String(playId) === String(order.playId) &&
        content === order.content &&
        decimal(amount).eq(decimal(order.totalPrice)),
    );
  }

  /** Does what the star shows: saves the order when it is grey, removes the saved play when it is red. */
  async onPressStar(order: BetOrder): Promise<void> {
    if (this.starring.has(order)) return;
    this.starring.add(order);
    if (this.isSaved(order)) await this.removeBettingFromCollection(order);
    else await this.addBettingToCollection(order);
    this.starring.delete(order);
  }

  private async addBettingToCollection(order: BetOrder) {
    if (this.stored.length >= COLLECTION.COLLECTION_MAX) return showToast('已达收藏量上限');
    const { playId, content, totalPrice } = order;
    const result = await this.save(COLLECTION.EDIT_TYPE.ADD, [
      { content, playId, amount: decimal(totalPrice).toNumber() },
    ]);
    if (!result.ok && !(await this.isListNew(result.error, '收藏失败'))) return;
    const told = result.ok ? result.data[0] : undefined;
    // A reply that doesn't name the saved play leaves that to the list.
    if (result.ok && told?.id === undefined) await this.getCollections(this.lotteryId);
    else if (told && !this.stored.some(({ id }) => id === told.id)) runInAction(() => this.stored.push(told));
    const saved = this.stored.findLast(
      (play) =>
        String(play.playId) === String(playId) &&
        play.content === content &&
        decimal(play.amount).eq(decimal(totalPrice)),
    );
    if (!result.ok && !saved) return showToast('收藏失败');
    runInAction(() => {
      order.collectionId = told?.id ?? saved?.id;
    });
    showToast('收藏成功');
  }

  private async removeBettingFromCollection(order: BetOrder) {
    const id = order.collectionId as Id;
    const result = await this.save(COLLECTION.EDIT_TYPE.DELETE, [{ id }]);
    if (!result.ok && !(await this.isListNew(result.error, '移除收藏失败'))) return;
    if (!result.ok && this.stored.some((play) => play.id === id)) return showToast('移除收藏失败');
    this.removed([id]);
    showToast('已移除收藏');
  }

  /** After a failed change, and told if not: the answer was lost, and the list has come to say whether it was made. */
  private async isListNew(error: Failure, refused: string): Promise<boolean> {
    if (tellUnknown(error, '收藏方案')) return (await this.getCollections(this.lotteryId)).ok;
    showToast(refused);
    return false;
  }

  /** After a failed deletion: what is gone all the same, by this attempt or by an earlier one without an answer. */
  async goneOf(ids: readonly Id[], error: Failure): Promise<Id[]> {
    if (tellUnknown(error)) this.hasLostAnswer = true;
    if (!this.hasLostAnswer || !(await this.getCollections(this.lotteryId)).ok) return [];
    return ids.filter((id) => !this.stored.some((play) => play.id === id));
  }

  /** Sends changes. The list that was stored on the phone is then out of date. */
  async save(type: EditType, data: Partial<StoredPlay>[]): Promise<Outcome<StoredPlay[]>> {
    const { lotteryId } = this;
    const items = data.map(({ content, id, playId, amount }) => ({ content, id, playId, amount: amount || undefined }));
    const result = await outcomeOf(() => post<StoredPlay[]>('SAVECOLLECTIONS', { lotteryId, type, data: items }));
    this.changes += 1;
    void forgetReplies('GETCOLLECTIONS');
    // The change has been made, whatever the server says beside that.
    return result.ok ? succeeded(Array.isArray(result.data) ? result.data : []) : result;
  }

  /** Takes over what the server has changed. A stake of 0 was not sent: the old one stands. */
  changed(plays: StoredPlay[]) {
    this.stored = this.stored.map((old) => {
      const play = plays.find(({ id }) => id === old.id);
      return play ? { id: old.id, playId: play.playId, content: play.content, amount: play.amount || old.amount } : old;
    });
    this.betting().modifyCollections(plays);
  }

  /** Takes over what the server has removed. */
  removed(ids: Id[]) {
    this.stored = this.stored.filter(({ id }) => !ids.includes(id));
    this.betting().modifyCollections(ids.map((id) => ({ id })));
  }
}
