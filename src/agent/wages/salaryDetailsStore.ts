/*
 * Keeps the wage types, the chosen one and its running period for the signed-in agent. Loading the
 * types selects the first; a new choice clears the old period if the type differs and requests the
 * next. Period requests are numbered by `latest`, so only the newest writes its answer, and a
 * change of user empties everything.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { sharedLoad } from '@/app/lib/sharedLoad';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { WagePeriod, WageTypeEntry } from '../records';

/** The running wage period, of the type that the agent has chosen. */
class AgentSalaryDetailsStore {
  wageType: WageTypeEntry[] = [];
  selectedType: Partial<WageTypeEntry> = {};
  /** Undefined until that of the chosen type has arrived. */
  curWageDetail: WagePeriod | undefined = undefined;
  /**
   * Concerns the newest period request only; a failed load of the types does not set it.
   */
  hasFailed = false;

  private readonly requests = latest();
  private readonly loadTypes = sharedLoad(async () => {
    const types = asList(await post<WageTypeEntry[]>('GETWAGETYPE'));
    runInAction(() => {
      this.wageType = types;
      this.selectedType = types[0] ?? {};
    });
  });

  constructor() {
    // The two helpers are no observable state. `autoBind` has to be in place before the next line
    // hands `forgetUser` over as a bare function.
    makeAutoObservable<this, 'requests' | 'loadTypes'>(this, { requests: false, loadTypes: false }, { autoBind: true });
    userBound(this.forgetUser);
  }

  async getWageType(): Promise<Outcome> {
    // A selected type is the sign that the types are here, so the request is repeated only while
    // there is none.
    return this.selectedType.type === undefined ? this.loadTypes() : succeeded();
  }

  /** While no type is chosen, the server answers for its first. */
  async getCurWageDetail(): Promise<Outcome<unknown>> {
    const isLatest = this.requests.start();
    const body = { type: this.selectedType.type };
    this.hasFailed = false;
    const result = await outcomeOf(() => post<WagePeriod>('GETCURWAGEDETAIL', body));
    // A slow answer for the type chosen before must not overwrite the newer one. An empty reply is
    // stored as `{}`, so that it differs from undefined, which means still waiting; a failure
    // keeps the last period.
    if (isLatest()) {
      runInAction(() => {
        this.hasFailed = !result.ok;
        if (result.ok) this.curWageDetail = result.data ?? {};
      });
    }
    return result;
  }

  setSelectType(entry: WageTypeEntry): Promise<Outcome<unknown>> {
    // Compared before the selection is overwritten. Picking the same type again keeps its figures
    // on screen during the reload.
    if (entry.type !== this.selectedType.type) this.curWageDetail = undefined;
    this.selectedType = entry;
    return this.getCurWageDetail();
  }

  private forgetUser() {
    // An answer still under way for the former user is ignored from here on.
    this.requests.drop();
    this.wageType = [];
    this.selectedType = {};
    this.curWageDetail = undefined;
    this.hasFailed = false;
  }
}

export const AgentSalaryDetails = new AgentSalaryDetailsStore();
