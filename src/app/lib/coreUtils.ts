/** Chinese numerals by digit. */
export const caseMapping = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];

/** Chat roles as they are shown. */
export const groupName = { admin: '管理员', normal: '在线成员', special: '特殊代理', guest: '试玩' };

/** 张三 gives 张*, 张三丰 gives 张***丰. */
export function formatName(name: string | null = '', stars = 3): string | undefined {
  if (name === null) return undefined;
  if (name.length < 2) return name;
  return name.length === 2 ? `${name[0]}*` : `${name[0]}${'*'.repeat(stars)}${name.at(-1)}`;
}

export const pad = (n: number) => `0${n}`.slice(n > 99 ? -3 : -2);

/** A whole number from `min` up to, but not including, `max`. */
export function getRandomInt(min: number, max: number): number {
  const lowest = Math.ceil(min);
  return lowest + Math.floor(Math.random() * (Math.floor(max) - lowest));
}

/** The base with random cents behind it, so that transfers can be told apart. */
export function randomAmount(base: number, decimals = 0): number {
  if (!decimals) return base;
  const scale = 10 ** decimals;
  return Math.floor((base + 0.1 + Math.random() * 0.89) * scale) / scale;
}

/** Play ids as their labels. */
export const getPlayContent = (ids: string | number, labels: Record<string, { label?: string } | undefined>) =>
  String(ids)
    .split(',')
    .filter(Boolean)
    .map((id) => labels[id]?.label ?? '')
    .join(',');

const positionColours = [
  ['万位', '紫'],
  ['千位', '黄'],
  ['百位', '蓝'],
  ['十位', '红'],
  ['个位', '绿'],
  ['万', '紫'],
  ['千', '黄'],
  ['百', '蓝'],
  ['十', '红'],
  ['个', '绿'],
] as const;

/** 欢乐生肖 names its places by colours. */
export const huanLeShengXiaoTranslate = (text: string) =>
  positionColours.reduce((result, [place, colour]) => result.replace(place, colour), text);

export function errorMsgTranslator(failure: { message?: string }): string | undefined {
  const message = failure.message ?? '';
  if (message.includes('timeout')) return '请求超时';
  if (message.includes('Network Error')) return '网络异常,请检查网络';
  if (/code 500|413|404/.test(message)) return '异常,请稍候重试。';
  return undefined;
}

const createUniqueId = () => Number(String(Math.random()).slice(2)).toString(36);
export const createUniqueIdForChat = (id?: string) => `app-${id || createUniqueId()}-${Date.now()}`;

/** Chunks of n entries; the last one is filled up with missing entries. */
export const nice = <T>(list: T[], n: number): (T | undefined)[][] =>
  Array.from({ length: Math.ceil(list.length / n) }, (_, row) =>
    Array.from({ length: n }, (_unused, column) => list[row * n + column]),
  );

export function blacklist<T extends object, K extends keyof T>(record: T, ...names: K[]): Omit<T, K> {
  const copy = { ...record };
  for (const name of names) delete copy[name];
  return copy;
}

export const jsonCopy = <T>(value: T): T => JSON.parse(JSON.stringify(value));
export const jsonEqual = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** Whether each element of `a` is in `b`, which may hold more. */
export const isArrayEqual = (a: unknown[], b: unknown[]) => a.every((one) => b.some((other) => jsonEqual(one, other)));

export const isOneCount = (item: { count?: unknown }) => item.count === 1;
export const hasNextPage = (page: number, totalPage: number) => page < totalPage;
