import { formatName } from '@/app/lib/coreUtils';

export const isAdminGroup = (group: string | undefined) => group === 'admin' || group === 'super';

const GROUP_LABELS = new Map([
  ['bot', ' 机器人'],
  ['super', ' 管理员'],
  ['admin', ' 管理员'],
  ['special', ' 特殊代理'],
  ['normal', ' 一般用户'],
  ['guest', ' 访客'],
]);

/** What stands behind a name for its group, with the blank before it. */
export const identifyGroup = (group = '') => GROUP_LABELS.get(group) ?? '';

/** A login name as others may see it: whole for administrators, masked for everybody else. */
export const shownName = (userName: string | undefined, toAdmin = false) =>
  toAdmin ? (userName ?? '') : (formatName(String(userName ?? '')) ?? '');

/** Everybody is told where a name is no person's. */
export const botLabel = (bots: ReadonlySet<string>, userName = '') => (bots.has(userName) ? identifyGroup('bot') : '');
