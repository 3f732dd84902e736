import { actionBound, computed, makeObservable, observable } from 'mobx';
import { LOTTERY } from '@/app/lib/appConstants';
import { isOn } from '@/app/lib/records';
import { msLeft } from '@/app/lib/serverTime';
import { auth } from '@/app/session/auth';
import type { BettingStore } from './bettingStore';
import type { NumberGroup } from './drawTypes';
import { formatTypes, showCollection } from './flatHelpers';
import { FlatPicks } from './flatPicks';
import { type Lottery, LotteryStore } from './lotteryStore';
import { markSixNumbers } from './markSix';
import { flatOrders } from './orders';
import { SavedPlays } from './savedPlays';
import { SavedPlaysEditor } from './savedPlaysEditor';
import type { BetOrder, FlatGroup, FlatType, PlayConfig } from './types';

/** A lottery of category 6 or 8: its plays are groups of options. */
export class FlatStore extends LotteryStore<FlatType> {
  /** The picks of the group that shows. */
  readonly picks = new FlatPicks();
  readonly savedPlays: SavedPlays;
  readonly savedPlaysEditor: SavedPlaysEditor;
  /** The place of that group in the chosen type. */
  groupIndex = 0;
  /** The broadcast of the draws. While one is to be seen, the draw history stays closed. */
  stream = { haveLive: false, liveDelayTime: 0, isShowTime: false };

  constructor(betting: () => BettingStore) {
    super();
    this.savedPlays = new SavedPlays(betting);
    this.savedPlaysEditor = new SavedPlaysEditor(this.savedPlays, () => this.types);
    makeObservable(this, {
      groupIndex: observable,
      stream: observable,
      mapping: computed,
      changeLayout: actionBound,
      changeGroup: actionBound,
      setStreamIsShowTime: actionBound,
    });
  }

  /** The groups of the chosen type. */
  get layouts(): FlatGroup[] {
    return this.type?.detail ?? [];
  }

  /** The zodiacs and elements of the open issue with their numbers. */
  get mapping(): NumberGroup[] {
    const { sx, wx } = this.curInfo?.config ?? {};
    return sx && wx ? [...sx, ...wx] : [];
  }

  /** Colours and zodiacs of the Mark Six numbers. Screens outside the lotteries load them before they draw balls. */
  get config() {
    return markSixNumbers.config;
  }

  getMarksixConfig = markSixNumbers.getMarksixConfig;

  /** Shows the first group of a type. */
  changeLayout(type: FlatType) {
    this.type = type;
    this.changeGroup(0);
  }

  /** Shows another group of the type, without picks. */
  changeGroup(index: number) {
    this.groupIndex = index;
    this.picks.show(this.layouts[index]);
  }

  /** For every tick of the clock: a broadcast begins 30 s before the end and lasts a while after it. */
  setStreamIsShowTime() {
    const { haveLive, liveDelayTime } = this.stream;
    if (!haveLive || !this.curInfo) return;
    const { lastEndTime = 0, diff = 0 } = this.curInfo;
    const sinceEnd = Date.now() - (lastEndTime + diff) * 1000;
    this.stream.isShowTime = msLeft(this.curInfo) < 30_000 || sinceEnd < liveDelayTime * 1000 + 5000;
  }

  async load(record: Lottery) {
    if (record.categoryId === LOTTERY.MARK_SIX_LOTTERY_CATEGORY_ID) void this.getMarksixConfig();
    if (showCollection(record.categoryId, auth.isNormalUser)) void this.savedPlays.getCollections(record.id);
    return super.load(record);
  }

  makeLottery(price: string): BetOrder[] {
    const { layout, counted } = this.picks;
    return layout && this.type ? flatOrders(this.summary, this.type.label, layout, counted, price) : [];
  }

  dispose() {
    super.dispose();
    this.savedPlays.dispose();
  }

  protected get title() {
    return this.type?.label ?? '';
  }

  protected formatTypes = ({ layout }: PlayConfig) => formatTypes(layout);

  protected showTypes(types: FlatType[], { liveUriHls, liveUriHlsForMobile, liveDelayTime = 0 }: PlayConfig) {
    this.stream = { haveLive: Boolean(liveUriHlsForMobile || liveUriHls), liveDelayTime, isShowTime: false };
    const type = types.find(({ label }) => label === this.type?.label);
    const group = type?.detail[this.groupIndex];
    this.types = types;
    if (type && group?.name === this.picks.layout?.name && group) {
      this.type = type;
      this.picks.reprice(group);
      return;
    }
    const first = types.find(({ selected }) => isOn(selected)) ?? types[0];
    if (first) this.changeLayout(first);
  }
}
