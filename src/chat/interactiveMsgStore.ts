import { makeAutoObservable, observableRef } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord, asText } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { forgetReplies, post } from '@/app/net/httpClient';
import { moneyOrder, type OrderResult } from '@/app/session/moneyOrder';
import { HallMembers } from './admin/hallMembers';
import {
  type EnvelopeDetail,
  type EnvelopeForm,
  type EnvelopeStatus,
  envelopeGrabs,
  grabbed,
  sentEnvelopes,
} from './envelopes/envelopes';
import { isAdminGroup } from './names';
import type { HallConfig, HallRoleInfo, Person, Rights } from './records';
import type { ChatMessage } from './room/messages';

/** Somebody has mentioned the viewer. */
export interface Mention {
  id: string;
  /** Masked. */
  from: string;
}

interface MemberNum {
  allUserCount?: number;
  onlineUserCount?: number;
}

/** The halls, and all about the one whose room is open. */
class InteractiveMsgStore {
  /** The halls or an envelope are being asked for. */
  loading = false;
  hallConfigs: HallConfig[] = [];
  /** Of the room that was entered last. */
  hallId = 0;
  roleInfo: HallRoleInfo = {};
  /** Newest first, both. */
  messages: ChatMessage[] = [];
  atUList: Mention[] = [];
  /** Login names that some event of this room has given as no person's. */
  bots: ReadonlySet<string> = new Set();
  announceList: string[] = [];
  /** Greetings that wait for the marquee, oldest first. */
  welcomeList: string[] = [];
  /** 200 once announcements have been saved. */
  editHallNoticeCode = 0;
  visitorNum = 0;
  memberNum: MemberNum = {};
  memberList: Person[] = [];
  readonly hallMembers = new HallMembers();
  /** Of the envelope that was sent last. */
  envelopeId: number | null = null;
  /** The envelope that is being opened, the last grab, and who took what of one. */
  walletStatus: EnvelopeStatus = {};
  record: EnvelopeStatus = {};
  walletDetail: EnvelopeDetail = {};

  private readonly asked = { role: latest(), notices: latest(), count: latest(), status: latest(), detail: latest() };

  constructor() {
    makeAutoObservable<this, 'asked'>(
      this,
      { asked: false, hallMembers: false, hallConfigs: observableRef, messages: observableRef, bots: observableRef },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  get isAdmin() {
    return isAdminGroup(this.roleInfo.group);
  }

  get rights(): Rights {
    return this.roleInfo.role ?? {};
  }

  getHallConfig(): Promise<Outcome> {
    return marked(this, 'loading', async () => {
      const halls = asList(await post<HallConfig[]>('HALL_CONFIG', undefined, cacheConfig.HALL_CONFIG));
      const rank = ({ sort }: HallConfig) => Number(sort) || 0;
      this.set({ hallConfigs: [...halls].sort((one, other) => rank(other) - rank(one)) });
    });
  }

  getRoleInfo({ id, addCode }: { id: number; addCode?: string }): Promise<Outcome<HallRoleInfo>> {
    const isLatest = this.asked.role.start();
    return outcomeOf(async () => {
      const body = { hallId: id, ...(addCode !== undefined && { addCode }) };
      const roleInfo = asRecord(await post<HallRoleInfo>('GETHALLROLE', body), 'role');
      if (isLatest()) this.set({ roleInfo });
      return roleInfo;
    });
  }

  initLoad(hallId: number) {
    this.hallId = hallId;
    return this.getRoleInfo({ id: hallId });
  }

  /** One right says nothing while the others are unknown. */
  updateRoleInfo(role: Rights) {
    if (this.roleInfo.role) this.roleInfo = { ...this.roleInfo, role: { ...this.rights, ...role } };
  }

  /** A room opens: nothing of the one before shows in it, nor lands in it later. */
  clearRoom() {
    for (const requests of Object.values(this.asked)) requests.drop();
    this.set({ messages: [], atUList: [], announceList: [], welcomeList: [], memberNum: {}, bots: new Set() });
  }

  setMsg(messages: ChatMessage[]) {
    this.messages = messages;
  }

  async deleteMessage({ mId }: ChatMessage): Promise<Outcome> {
    const result = await outcomeOf(() => post<void>('DEL_MSG', { mId, hallId: this.hallId }));
    if (result.ok) this.setMsg(this.messages.filter((message) => message.mId !== mId));
    return result;
  }

  addBot(userName: string) {
    if (!this.bots.has(userName)) this.bots = new Set([...this.bots, userName]);
  }

  setAtMsgList(mention: Mention) {
    this.atUList = [mention, ...this.atUList];
  }

  onAtUTap(id: string) {
    this.atUList = this.atUList.length === 1 ? [] : this.atUList.filter((mention) => mention.id !== id);
  }

  /** A list takes the place of those that wait; a text joins them, once. */
  setWelcomeList(notices: string[] | string) {
    this.welcomeList = typeof notices === 'string' ? [...new Set([...this.welcomeList, notices])] : notices;
  }

  increVisitorNum() {
    this.visitorNum += 1;
  }

  setAnnounceList(announceList: string[]) {
    this.announceList = announceList;
  }

  getHallNoticeList(hallId: number, force = false): Promise<Outcome<string[]>> {
    const isLatest = this.asked.notices.start();
    return outcomeOf(async () => {
      const policy = { ...cacheConfig.GET_HALL_NOTICE, force };
      const reply = await post<{ notice?: unknown[] }>('HALLNOTICELIST', { hallId }, policy);
      const announceList = asList(reply?.notice).map(asText);
      if (isLatest()) this.set({ announceList });
      return announceList;
    });
  }

  editHallNotice(Notice: string[], hallId: number): Promise<Outcome> {
    return outcomeOf(async () => {
      await post('HALLEDITNOTICE', { Notice, hallId });
      await forgetReplies('HALLNOTICELIST');
      if (hallId !== this.hallId) return;
      this.set({ editHallNoticeCode: 200, announceList: Notice });
      void this.getHallNoticeList(hallId, true);
    });
  }

  editMute(body: { status: 0 | 1; hallId: number }): Promise<Outcome> {
    return outcomeOf(async () => {
      await post('EDITALLMUTE', body);
      if (body.hallId === this.hallId) this.updateRoleInfo({ allMute: body.status });
    });
  }

  getHallUserCount(hallId: number, quiet = false): Promise<Outcome<MemberNum>> {
    const isLatest = this.asked.count.start();
    return outcomeOf(async () => {
      const memberNum = { ...(await post<MemberNum>('HALL_USER_COUNT', { hallId }, { quiet })) };
      if (isLatest()) this.set({ memberNum });
      return memberNum;
    });
  }

  getHallUserList(hallId: number): Promise<Outcome> {
    return outcomeOf(async () => {
      const reply = await post<{ admin?: Person[]; normal?: Person[] }>('HALLUSERLIST', { status: 'online', hallId });
      this.set({ memberList: Array.isArray(reply) ? reply : [...asList(reply?.admin), ...asList(reply?.normal)] });
    });
  }

  sendEnvelope(form: EnvelopeForm & { hallId: number }): Promise<OrderResult> {
    return moneyOrder(sentEnvelopes, async () => {
      this.set({ envelopeId: null });
      const reply = await post<{ envelopeId?: number }>('SENDENVELOPE', form);
      this.set({ envelopeId: reply?.envelopeId ?? null });
    });
  }

  envelopeStatus(envelopeId: number): Promise<Outcome> {
    this.walletStatus = {};
    return this.askStatus(envelopeId);
  }

  /** Whose envelope it is stays known meanwhile. Where the answer doesn't tell the share, the status does. */
  async getEnvelope(envelopeId: number, hallId: number): Promise<OrderResult> {
    const isLatest = this.asked.status.start();
    const result = await moneyOrder(envelopeGrabs, () => post<EnvelopeStatus>('GETENVELOPE', { envelopeId, hallId }));
    if (!isLatest() || result.status === 'failed' || result.status === 'busy') return result;
    const record = result.status === 'sent' ? grabbed(result.data) : undefined;
    if (record) this.set({ record, walletStatus: { ...this.walletStatus, ...record } });
    else await this.askStatus(envelopeId);
    return result;
  }

  envelopeDetail(envelopeId: number): Promise<Outcome> {
    const isLatest = this.asked.detail.start();
    this.walletDetail = {};
    return marked(this, 'loading', async () => {
      const reply = asRecord(await post<EnvelopeDetail>('ENEVLOPEDETAIL', { envelopeId, hallId: this.hallId }));
      if (isLatest()) this.set({ walletDetail: { ...reply, envelopeList: asList(reply.envelopeList) } });
    });
  }

  private askStatus(envelopeId: number): Promise<Outcome> {
    const isLatest = this.asked.status.start();
    return marked(this, 'loading', async () => {
      const body = { envelopeId, hallId: this.hallId };
      const reply = await post<EnvelopeStatus>('ENVELOPESTATUS', body);
      if (isLatest()) this.set({ walletStatus: { ...this.walletStatus, ...reply } });
    });
  }

  private forgetUser() {
    this.set({ roleInfo: {}, messages: [], atUList: [], welcomeList: [], memberList: [] });
    this.set({ envelopeId: null, walletStatus: {}, record: {}, walletDetail: {} });
    this.hallMembers.clearHallMembers();
  }

  private set(fields: Partial<InteractiveMsgStore>) {
    Object.assign(this, fields);
  }
}

export const interactiveMsg = new InteractiveMsgStore();
