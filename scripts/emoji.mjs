// Draws the chat's emoji as small picture files. Run it only when the set changes: the files are committed.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { chromium as browsers } from 'playwright-core';
import { chromium } from './chromium.mjs';

/** The name in an emoji's code, and its drawing in the Noto set. */
const drawings = {
  weixiao: 'slightly-smiling-face',
  piezui: 'confused-face',
  se: 'smiling-face-with-heart-eyes',
  fadai: 'face-without-mouth',
  deyi: 'smiling-face-with-sunglasses',
  liulei: 'crying-face',
  haixiu: 'smiling-face',
  bizui: 'zipper-mouth-face',
  shui: 'sleeping-face',
  daku: 'loudly-crying-face',
  ganga: 'grimacing-face',
  fanu: 'enraged-face',
  tiaopi: 'winking-face-with-tongue',
  ziya: 'beaming-face-with-smiling-eyes',
  jinya: 'astonished-face',
  jiong: 'anguished-face',
  nanguo: 'slightly-frowning-face',
  zhuakuang: 'tired-face',
  tu: 'face-vomiting',
  faxiao: 'face-with-hand-over-mouth',
  yukuai: 'smiling-face-with-smiling-eyes',
  baiyan: 'face-with-rolling-eyes',
  aoman: 'face-with-raised-eyebrow',
  kun: 'sleepy-face',
  jinkong: 'fearful-face',
  liuhan: 'downcast-face-with-sweat',
  hanxiao: 'grinning-face-with-big-eyes',
  youxian: 'relieved-face',
  fendou: 'saluting-face',
  zhouma: 'face-with-symbols-on-mouth',
  yiwen: 'thinking-face',
  xu: 'shushing-face',
  yun: 'face-with-spiral-eyes',
  shuai: 'face-with-head-bandage',
  kulu: 'skull',
  qiaoda: 'hammer',
  zaijian: 'waving-hand',
  cahan: 'grinning-face-with-sweat',
  koubi: 'nose',
  guzhang: 'clapping-hands',
  huaixiao: 'smirking-face',
  zuohengheng: 'face-with-steam-from-nose',
  youhengheng: 'angry-face',
  haqian: 'yawning-face',
  bishi: 'expressionless-face',
  weiqu: 'pensive-face',
  kuaikule: 'face-holding-back-tears',
  yinxian: 'smiling-face-with-horns',
  qinqin: 'kissing-face-with-closed-eyes',
  kelian: 'pleading-face',
  caidao: 'kitchen-knife',
  xigua: 'watermelon',
  pijiu: 'beer-mug',
  kafei: 'hot-beverage',
  zhutou: 'pig-face',
  meigui: 'rose',
  diaoxie: 'wilted-flower',
  zuichun: 'kiss-mark',
  aixin: 'red-heart',
  xinsui: 'broken-heart',
  dangao: 'birthday-cake',
  zhadan: 'bomb',
  bianbian: 'pile-of-poo',
  yueliang: 'crescent-moon',
  taiyang: 'sun',
  yongbao: 'smiling-face-with-open-hands',
  qiang: 'thumbs-up',
  ruo: 'thumbs-down',
  woshou: 'handshake',
  shengli: 'victory-hand',
  baoquan: 'right-facing-fist',
  gouying: 'backhand-index-pointing-left',
  quantou: 'oncoming-fist',
  ok: 'ok-hand',
  tiaotiao: 'person-cartwheeling',
  fadou: 'cold-face',
  aohuo: 'exploding-head',
  zhuanquan: 'dizzy',
  gaoxing: 'grinning-face-with-smiling-eyes',
  kouzhao: 'face-with-medical-mask',
  xiaoku: 'face-with-tears-of-joy',
  tushetou: 'squinting-face-with-tongue',
  shadai: 'flushed-face',
  kongju: 'face-screaming-in-fear',
  beishang: 'disappointed-face',
  buxie: 'unamused-face',
  heiha: 'zany-face',
  wulian: 'person-facepalming',
  jianxiao: 'cat-with-wry-smile',
  jizhi: 'nerd-face',
  zhoumei: 'worried-face',
  ye: 'partying-face',
  guilian: 'ghost',
  heshi: 'folded-hands',
  jiayou: 'flexed-biceps',
  qingzhu: 'party-popper',
  liwu: 'wrapped-gift',
  hongbao: 'red-envelope',
  fa: 'money-bag',
  ji: 'baby-chick',
};

const SIDE = 72;
const FOLDER = 'src/chat/emoji';
const set = JSON.parse(readFileSync(createRequire(import.meta.url).resolve('@iconify-json/noto/icons.json'), 'utf8'));

const browser = await browsers.launch({ executablePath: chromium() });
const page = await browser.newPage({ viewport: { width: SIDE, height: SIDE } });
for (const [name, drawing] of Object.entries(drawings)) {
  const { body, width = set.width, height = set.height } = set.icons[drawing];
  await page.setContent(
    `<body style="margin:0"><svg style="display:block" viewBox="0 0 ${width} ${height}">${body}</svg>`,
  );
  await page.screenshot({ path: `${FOLDER}/pictures/${name}.png`, omitBackground: true });
}
await browser.close();

const lines = Object.keys(drawings).map((name) => `  '/{${name}}': require('./pictures/${name}.png'),\n`);
writeFileSync(
  `${FOLDER}/emojiPictures.ts`,
  `// Written by scripts/emoji.mjs. Only components import this: a browser fetches a picture when it first shows.
import type { ImageSourcePropType } from 'react-native';

export const EMOTIONS_DATA: Record<string, ImageSourcePropType> = {
${lines.join('')}};
`,
);
