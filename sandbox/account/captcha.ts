/*
 * Draws four random characters as an SVG picture and remembers them by device until the next
 * `check` from that device. A new picture replaces the last one, so only the newest can be
 * answered.
 */
import { randomInt } from 'node:crypto';
import { type Call, Refusal } from '../handler';

/**
 * Lower case only: `check` lowers the answer before it compares, so a capital here could never
 * match.
 */
const LETTERS = 'abcdefhkmnprstuvwxy3478';

/** One picture at a time for each installation; a try uses it up. */
export class Captchas {
  private byDevice = new Map<string, string>();
  /** The text of the newest picture, for tests. */
  latest = '';

  /** A fresh picture as a data address. */
  draw({ device }: Call): string {
    this.latest = Array.from({ length: 4 }, () => LETTERS[randomInt(LETTERS.length)]).join('');
    this.byDevice.set(device, this.latest);
    const letters = [...this.latest].map((letter, i) => {
      // The upper bound is exclusive, so a letter turns by -18 to 18 degrees around its own place.
      const turn = randomInt(-18, 19);
      return `<text x="${18 + i * 24}" y="29" transform="rotate(${turn} ${18 + i * 24} 22)">${letter}</text>`;
    });
    const lines = Array.from(
      { length: 3 },
      () => `M0 ${randomInt(6, 34)}Q55 ${randomInt(0, 40)} 110 ${randomInt(6, 34)}`,
    );
    const svg =
      '<svg xmlns="http://www.w3.org/2000/svg" width="110" height="40" viewBox="0 0 110 40">' +
      `<rect width="110" height="40" fill="#f5f5f9"/><path d="${lines.join('')}" fill="none" stroke="#b4bbca"/>` +
      `<g font-family="monospace" font-size="24" font-weight="600" fill="#333" text-anchor="middle">${letters.join('')}</g></svg>`;
    return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
  }

  check({ device, body }: Call) {
    const expected = this.byDevice.get(device);
    // Deleted before the comparison, so a wrong answer uses up the picture as well.
    this.byDevice.delete(device);
    if (!expected || String(body.captcha).toLowerCase() !== expected) throw new Refusal(100102, '验证码错误');
  }
}
