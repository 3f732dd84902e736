/*
 * Keeps the missions list, the groups it can be narrowed to and the three filters, and sends the
 * claims of rewards. Changing a filter goes through choose, which opens the paged list anew; the
 * list then calls loadPage for its pages. A successful claim is remembered by id, and marked lays
 * that over the rows already shown as well as over pages that arrive later. Stored replies are
 * dropped after a claim that was sent or whose result is unknown, and at the end of a visit, so
 * that old statuses don't come back from the cache.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { MY_MISSION } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import type { Figure } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { forgetReplies, post } from '@/app/net/httpClient';
import { claim, claimKind } from '../shared/claim';

const { MISSION_STATUS, MISSION_PERIOD } = MY_MISSION;

export interface MissionEntry {
  muId: number;
  misName?: string;
  /** Its reward, in yuan. */
  commission?: Figure;
  periodType?: number;
  mgType?: number;
  imgUrl?: string;
  accumulation?: Figure;
  goal?: Figure;
  status?: number;
  synopsis?: string;
  description?: string;
  startTime?: string;
  endTime?: string;
  /** When its goal was reached. */
  receivableTime?: string;
  canReceiveStartTime?: string;
  canReceiveEndTime?: string;
}

interface MissionGroup {
  mgId: number;
  mgName?: string;
}

/**
 * `quiet` is no filter of the player's. It travels here because loadPage is given nothing but this
 * object, the page and the count.
 */
interface MissionFilter {
  period: number;
  status: number;
  groupId: number;
  quiet: boolean;
}

/**
 * The id 0 stands for no narrowing: updateMissionList falls back to it and loadPage tests for it.
 */
const ALL_GROUPS: MissionGroup = { mgId: 0, mgName: '全部任务' };

/**
 * One kind for all missions, so a claim in progress holds back the others too; the screen reads
 * its isOut for that.
 */
export const missionClaims = claimKind('missionReward');

/** The player's missions under three filters, and the claims of their rewards. */
class MyMissionStore {
  missionGroup: MissionGroup[] = [ALL_GROUPS];
  readonly missionList = new PagedList<MissionEntry, MissionFilter>(
    (filter, page, loadedCount) => this.loadPage(filter, page, loadedCount),
    { plainRows: true },
  );
  selectedPeriod: number = MISSION_PERIOD.ALL;
  selectedMissionGroupIndex = 0;
  selectStatusKey: number = MISSION_STATUS.ALL;

  /** Those whose claim has succeeded: a page that was asked for before still offers them. */
  private readonly acceptedMission = new Set<number>();
  private readonly groupLoads = latest();

  constructor() {
    // The set of claimed ids is not observable, so adding to it redraws nothing: the rows have to
    // be mapped again. Binding lets methods such as endVisit and marked be passed without their
    // object.
    makeAutoObservable<this, 'acceptedMission' | 'groupLoads'>(
      this,
      { missionGroup: observableRef, acceptedMission: false, groupLoads: false },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  updateMissionGroup(): Promise<Outcome> {
    const isLatest = this.groupLoads.start();
    return outcomeOf(async () => {
      const groups = asList(await post<MissionGroup[]>('UPDATEMISSIONGROUP', {}));
      runInAction(() => {
        // A reply that was overtaken by a newer request, or dropped by endVisit, is ignored. The
        // entry for all groups is put in front again each time, so index 0 keeps its meaning.
        if (isLatest()) this.missionGroup = [ALL_GROUPS, ...groups];
      });
    });
  }

  /** Page 1 under the filters in force; with `force` from the server, whatever is stored. */
  updateMissionList({ force = false, quiet = false } = {}): Promise<Outcome> {
    if (force) this.clearMissionListCache();
    // The tab's place is turned into an id: with [all, A, B] and index 2 it is B's mgId. A place
    // without a group counts as 0.
    const groupId = this.missionGroup[this.selectedMissionGroupIndex]?.mgId ?? 0;
    return this.missionList.open({ period: this.selectedPeriod, status: this.selectStatusKey, groupId, quiet });
  }

  async updateMissionReward({ muId }: Pick<MissionEntry, 'muId'>) {
    const result = await claim(missionClaims, () => post('UPDATEMISSIONREWARD', { muId }));
    if (result.status === 'sent') {
      // The id must be in the set before the rows are mapped, since marked looks it up there.
      this.acceptedMission.add(muId);
      this.missionList.change((rows) => rows.map(this.marked));
      this.clearMissionListCache();
    } else if (result.status === 'unknown') {
      // The reward may or may not have been booked, so the server is asked again, quietly. With
      // the list in state 'none' nothing is reopened and dropping the stored replies is enough.
      if (this.missionList.state === 'none') this.clearMissionListCache();
      else void this.updateMissionList({ force: true, quiet: true });
    }
    return result;
  }

  updateSelectedPeriod(period: number) {
    this.choose('selectedPeriod', period);
  }

  updateSelectedMissionGroupIndex(place: number) {
    this.choose('selectedMissionGroupIndex', place);
  }

  updateSelectStatusKey(status: number) {
    this.choose('selectStatusKey', status);
  }

  /** The next visit begins with all groups and all statuses; the period stays. */
  endVisit() {
    // Comes first so that a groups reply still on its way can't refill the tabs after the reset.
    // The fields below are set directly, because choose would start a load.
    this.groupLoads.drop();
    this.missionGroup = [ALL_GROUPS];
    this.selectedMissionGroupIndex = 0;
    this.selectStatusKey = MISSION_STATUS.ALL;
    this.missionList.clear();
    this.clearMissionListCache();
  }

  clearMissionListCache() {
    void forgetReplies('UPDATEMISSIONLIST', cacheConfig.UPDATE_MY_MISSION_LIST);
  }

  private forgetUser() {
    // The ids belong to the user who is leaving. endVisit doesn't clear them, so claims stay
    // marked from one visit to the next.
    this.acceptedMission.clear();
    this.selectedPeriod = MISSION_PERIOD.ALL;
    this.endVisit();
  }

  private choose(filter: 'selectedPeriod' | 'selectedMissionGroupIndex' | 'selectStatusKey', value: number) {
    // Pressing the tab or chip already chosen asks for nothing. A real change loads without force,
    // so a stored reply may serve.
    if (this[filter] === value) return;
    this[filter] = value;
    void this.updateMissionList();
  }

  private marked(row: MissionEntry): MissionEntry {
    return this.acceptedMission.has(row.muId) ? { ...row, status: MISSION_STATUS.RECEIVED } : row;
  }

  private async loadPage({ groupId, quiet, ...filter }: MissionFilter, page: number, loadedCount: number) {
    // The first page of all groups names none; its further pages name 0.
    const group = page === 1 && Number(groupId) === 0 ? undefined : { groupId };
    // `quiet` belongs to the request's policy and is kept out of the body, which carries period,
    // status, group and page.
    const policy = { ...cacheConfig.UPDATE_MY_MISSION_LIST, quiet };
    const body = { ...filter, ...group, page };
    const reply = await post<{ totalCount?: Figure; list?: MissionEntry[] }>('UPDATEMISSIONLIST', body, policy);
    // One without an id can neither be claimed nor told from the others.
    const rows = asList(reply?.list)
      .filter(({ muId }) => muId !== undefined)
      .map(this.marked);
    // With 20 rows loaded, 5 new ones and a total of 25, this page is the last. Rows without an id
    // are not counted, so the sum can stay below the total; an empty page therefore ends the list
    // as well. A missing total counts as 0 and ends it at once.
    return { rows, isLast: rows.length === 0 || loadedCount + rows.length >= Number(reply?.totalCount ?? 0) };
  }
}

export const myMission = new MyMissionStore();
