/*
 * Opens a lottery's trend chart, sets it to 100 draws and scrolls it both down and sideways. Both
 * are held beside the plain list scrolled down.
 */
import type { Bench } from '../support/bench';
import { compareScrolling } from '../support/compare';

export async function measure(bench: Bench) {
  const { page, start, see, button } = bench;
  await start();
  await see('购彩大厅').tap();
  await see('三分39选5').tap();
  await button('更多').tap();
  await see('走势图').tap();
  await button('基本走势').tap();
  await see('定位胆').tap();
  await button('设置').tap();
  await see('100期').tap();
  await button('确认').tap();
  // Counted from 0, so this waits for the 101st row.
  await page.getByRole('row').nth(100).waitFor();
  await compareScrolling('chart of 100 × 39 scrolled down at speed', bench);
  await compareScrolling('chart of 100 × 39 scrolled sideways at speed', bench, page, { sideways: true });
}
