/*
 * Draws the site's pictures as SVG text at the moment a path is asked for. The address builders
 * and `picture` share one path format: an address begins with a slash, while `picture` matches the
 * path without it, so both sides have to change together. `picture` splits a path into folder and
 * name, finds the entry for that name where the folder has a table, and hands it to a drawing
 * function. No picture is stored, and a path that leads to none gives undefined.
 */
import { createHash } from 'node:crypto';
import { type Drawing, drawings } from './drawings';

/** The address of a white drawing on a flat disc; it is drawn when it is asked for. */
export const disc = (drawing: Drawing, colour: string) => `/pictures/${drawing}-${colour}.svg`;

/** The address of a wide picture with a title, as banners and activities have them. */
export const poster = (name: keyof typeof posters, shape: 'banner' | 'card') => `/pictures/${shape}/${name}.svg`;

/** The address of a picture that looks like a QR code, another one for each name. It can't be scanned. */
export const qrCode = (name: string | number) => `/pictures/qr/${name}.svg`;

/**
 * An entry's position is its number in the address, so inserting or reordering entries changes the
 * picture behind an address already handed out.
 */
const AVATARS: [Drawing, string][] = [
  ['leaf', '2da05a'],
  ['moon', '5856d6'],
  ['sun', 'c77700'],
  ['fish', '0e86e3'],
  ['cherry', 'c0506a'],
  ['gem', '0f6397'],
  ['crown', 'b07d10'],
  ['petals', '7a5bb0'],
  ['football', '3c7d5c'],
  ['spade', '5b6478'],
];
export const avatars = AVATARS.map((_, i) => `/pictures/avatar/${i}.svg`);

/** What a lottery category is known by: the same drawing and colour everywhere. */
const LOTTERIES: Record<number, [Drawing, string]> = {
  1: ['clock', '5856d6'],
  2: ['dice', '0e86e3'],
  3: ['five', '2da05a'],
  5: ['flag', 'ed7841'],
  6: ['egg', 'c77700'],
  8: ['petals', '0f6397'],
  9: ['spade', '5856d6'],
  10: ['spade', '0e86e3'],
  11: ['gem', 'ed7841'],
  12: ['gem', '2da05a'],
};
/**
 * Stands in for a number without an entry above, such as 4 or 7, and for a name that is no number.
 */
const OTHER_LOTTERY: [Drawing, string] = ['box', '7a86a2'];

/** Title, line below it, drawing, its colour and the pale one behind it. */
type Poster = [string, string, Drawing, string, string];

/**
 * `satisfies` checks the entries but keeps the literal keys, so `poster` accepts these names
 * alone; a `Record<string, Poster>` annotation would let any string through.
 */
const posters = {
  calm: ['理性娱乐', '量力而行，适可而止', 'leaf', 'cc0000', 'fbeeee'],
  safety: ['账户安全', '设置资金密码更安心', 'shield', '0f6397', 'e9f1f6'],
  draws: ['开奖公开', '每期结果准时公布', 'clock', '026b03', 'ebf5eb'],
  welcome: ['新会员指南', '三分钟了解平台', 'calendar', '5856d6', 'efeffb'],
  agents: ['代理合作', '团队与佣金一目了然', 'gem', '0f6397', 'e9f1f6'],
  festival: ['中秋月圆', '感谢一路相伴', 'moon', '872806', 'fdefe8'],
} satisfies Record<string, Poster>;

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/**
 * The stroke is scaled with the drawing: a width of 1.75 at scale 3 comes out 5.25 wide. Here
 * `colour` needs its "#", which the tables and addresses leave out.
 */
const lines = (drawing: Drawing, colour: string, transform: string, width = 1.75) =>
  `<path d="${drawings[drawing]}" transform="${transform}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const drawDisc = (drawing: Drawing, colour: string) =>
  svg(
    120,
    120,
    `<circle cx="60" cy="60" r="60" fill="#${colour}"/>${lines(drawing, '#fff', 'translate(24 24) scale(3)')}`,
  );

const drawAvatar = (drawing: Drawing, colour: string) =>
  svg(
    120,
    120,
    `<path fill="#fff" d="M0 0h120v120H0z"/><path fill="#${colour}" fill-opacity=".14" d="M0 0h120v120H0z"/>${lines(drawing, `#${colour}`, 'translate(24 24) scale(3)')}`,
  );

/**
 * Both shapes are 750 wide and differ in height alone, so everything is placed from the middle
 * line: the first ball is centred at 58 on a banner 240 high and at 88 on a card of 300.
 */
function drawPoster(height: number, [title, line, drawing, colour, paper]: Poster) {
  const middle = height / 2;
  const rings = [100, 150, 200, 250, 300].map((r) => `<circle cx="612" cy="${middle}" r="${r}"/>`).join('');
  const balls = [
    [505, middle - 62, 27, 5],
    [448, middle + 52, 36, 2],
    [352, middle - 22, 24, 0],
    [712, middle - 76, 31, 7],
  ].map(
    ([x, y, r, digit]) =>
      `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" stroke="#${colour}" stroke-width="2"/>` +
      `<text x="${x}" y="${Number(y) + Number(r) * 0.38}" font-size="${Number(r) * 1.1}" font-weight="500" text-anchor="middle" fill="#${colour}">${digit}</text>`,
  );
  // SVG paints in the order written: the white balls must follow the rings to cover them, and the
  // coloured disc must precede the drawing on it.
  return svg(
    750,
    height,
    `<rect width="750" height="${height}" fill="#${paper}"/>` +
      `<g fill="none" stroke="#${colour}" stroke-opacity=".14" stroke-width="2.5">${rings}</g>` +
      `<g font-family="Roboto, system-ui, 'PingFang SC', 'Noto Sans CJK SC', sans-serif">${balls.join('')}` +
      `<text x="38" y="${middle - 4}" font-size="38" font-weight="600" fill="#333">${title}</text>` +
      `<text x="38" y="${middle + 40}" font-size="28" fill="#666">${line}</text></g>` +
      `<circle cx="612" cy="${middle}" r="66" fill="#${colour}"/>${lines(drawing, '#fff', `translate(570 ${middle - 42}) scale(3.5)`, 1.6)}`,
  );
}

/** A ball and its echo. */
const mark = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#c00"/><circle cx="${x}" cy="${y}" r="${r * 0.62}" fill="none" stroke="#fff" stroke-width="${r * 0.09}"/><circle cx="${x}" cy="${y}" r="${r * 0.28}" fill="#fff"/>`;

const drawSplash = () =>
  svg(
    780,
    1688,
    `<rect width="780" height="1688" fill="#fff"/><g fill="none" stroke="#c00" stroke-opacity=".12" stroke-width="3">${[170, 250, 330, 410, 490].map((r) => `<circle cx="390" cy="700" r="${r}"/>`).join('')}</g>` +
      `${mark(390, 700, 96)}<g font-family="Roboto, system-ui, 'PingFang SC', 'Noto Sans CJK SC', sans-serif" text-anchor="middle">` +
      '<text x="390" y="1370" font-size="56" font-weight="600" fill="#333">Talvix</text>' +
      '<text x="390" y="1430" font-size="28" fill="#666">理性娱乐，适可而止</text></g>',
  );

function drawQrCode(name: string) {
  // One byte for each of the 25 × 25 squares. The hash depends on the name alone, so a name gets
  // the same picture every time.
  const bits = createHash('shake256', { outputLength: 625 }).update(name).digest();
  const eyes = [
    [0, 0],
    [18, 0],
    [0, 18],
  ] as const;
  const dots = [...bits].flatMap((bit, place) => {
    const [x, y] = [place % 25, Math.floor(place / 25)];
    // Steps, diagonals included, from the centre of the nearest eye, which lies 3 squares in from
    // its corner. Distances 0, 1 and 3 are dark, 2 and 4 stay white, and beyond that the parity of
    // the byte decides. So (0, 0) is at 3 and dark, (1, 1) at 2 and white, (7, 0) at 4 and white.
    const ring = Math.min(...eyes.map(([left, top]) => Math.max(Math.abs(x - left - 3), Math.abs(y - top - 3))));
    return (ring <= 4 ? ring !== 2 && ring !== 4 : bit % 2) ? `M${10 + x * 10} ${10 + y * 10}h10v10h-10z` : [];
  });
  return svg(270, 270, `<path fill="#fff" d="M0 0h270v270H0z"/><path fill="#222" d="${dots.join('')}"/>`);
}

/** The picture at a path of the content server, if there is one. */
export function picture(path: string): string | undefined {
  // "pictures/avatar/3.svg" gives the folder "pictures/avatar/" and the name "3". A path of
  // another form leaves both empty and falls through to undefined.
  const [, folder = '', name = ''] = /^(.*\/)?([^/]+)\.svg$/.exec(path) ?? [];
  if (folder === 'lottery_icon/') return drawDisc(...(LOTTERIES[Number(name)] ?? OTHER_LOTTERY));
  if (folder === 'pictures/avatar/') {
    const avatar = AVATARS[Number(name)];
    return avatar && drawAvatar(...avatar);
  }
  if (folder === 'pictures/banner/' || folder === 'pictures/card/') {
    // Comparing the table's own keys keeps a name like "toString" from finding something
    // inherited.
    const found = Object.entries(posters).find(([one]) => one === name)?.[1];
    return found && drawPoster(folder === 'pictures/card/' ? 300 : 240, found);
  }
  if (folder === 'pictures/qr/') return drawQrCode(name);
  if (path === 'pictures/logo.svg') return svg(184, 184, mark(92, 92, 92));
  if (path === 'pictures/splash.svg') return drawSplash();
  // The colour must be six lower-case hex digits, as in "leaf-2da05a".
  const [, drawing, colour] = /^([a-z]+)-([0-9a-f]{6})$/.exec(name) ?? [];
  return folder === 'pictures/' && drawing && colour && drawing in drawings
    ? drawDisc(drawing as Drawing, colour)
    : undefined;
}
