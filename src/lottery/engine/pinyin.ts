/** Every syllable with the characters of the play names that are read so: 五行 is wuhang. */
const SYLLABLES = `
  ba八 ban半 bao包豹 bo波 bu不 chuan串 da大 dan单 er二 gou狗 guan关 guo过 hang行 he合和 hou猴 hu虎 huan欢 hun混 ji鸡
  jiu九 le乐 lian连 liang两 liu六 long龙 ma码马 mian面 niu牛 ping平 qi七 quan全 san三 se色 she蛇 sheng生 shi十 shu数鼠
  shuang双 si四 te特 tou头 tu兔 wei尾 wu五 xiao肖小 xuan选 yang羊 yi一 zheng正 zhong中 zhu猪 zi子自 zong总`;

const byCharacter = new Map<string, string>();
for (const entry of SYLLABLES.trim().split(/\s+/)) {
  const [, syllable = '', characters = ''] = /^([a-z]+)(.+)$/.exec(entry) ?? [];
  for (const character of characters) byCharacter.set(character, syllable);
}

/** Whole labels that the table couldn't spell. */
const learned = new Map<string, string>();

const CHINESE = /\p{Script=Han}/u;

/** The toneless pinyin of a text without separators. Characters that are not known stay as they are. */
export function getPinYin(text: string): string {
  return learned.get(text) ?? Array.from(text, (character) => byCharacter.get(character) ?? character).join('');
}

/**
 * Makes `getPinYin` know these labels. The dictionary is large, so it is only loaded for a label that needs it; without
 * a connection such a label stays as it is.
 */
export async function learnPinYin(labels: readonly string[]): Promise<void> {
  const unknown = labels.filter((label) => CHINESE.test(getPinYin(label)));
  if (!unknown.length) return;
  try {
    const { pinyin } = await import('pinyin-pro');
    for (const label of unknown) {
      learned.set(label, pinyin(label, { toneType: 'none', type: 'array', v: true }).join(''));
    }
  } catch {
    // They stay unknown; the groups with known labels work.
  }
}
