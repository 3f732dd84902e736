/*
 * Drives the client in a real browser through its screens of results: lottery draws, a day of
 * sports results and trend charts. The shared phone is opened by each test with the options it
 * needs, then closed and checked for troubles after it. The sports test also reads which requests
 * reached the sandbox, and the chart test measures the drawn lines inside the page through
 * gapsOfLines, which uses the same shared phone.
 */
import { openPhone, type Phone } from './support/phone';

let phone: Phone;
afterEach(async () => {
  // Closing comes first, so that browser and servers end even when the expectation below throws.
  await phone.close();
  expect(phone.troubles).toEqual([]);
});

test('from the latest draws to a history in which the next draw arrives, and on to betting', async () => {
  phone = await openPhone({ lottery: { period: 10 } });
  const { page, see, button } = phone;
  await phone.start();
  await see('开奖').tap();
  await see('五分时时彩').tap();
  await see(/^第 \d+ 期$/).waitFor();
  // The label without blanks names an issue, and slice drops its first and last character. The
  // same number must then turn up in the spaced form that the history uses.
  const open = (await see(/^第\d+期$/).innerText()).slice(1, -1);
  await see(`第 ${open} 期`).waitFor({ timeout: 40_000 });

  // A second history lies over the betting screen, and its button leads back to that very screen.
  await button('去购彩').tap();
  // The pressed 7 marks this very screen: a newly made one would show the key unpressed at the
  // end.
  await button('7').tap();
  await button('更多').tap();
  await see('近期开奖').tap();
  await button('去购彩').tap();
  await page.getByRole('button', { name: '7', exact: true, pressed: true }).waitFor();
}, 90_000);

test("a day's results: a failed load, pages up to an empty one, search and detail", async () => {
  phone = await openPhone();
  const { page, see, button, field, sandbox } = phone;
  const path = 'api/Results/getList';
  await phone.start();
  await see('开奖').tap();
  // Set before the tap that loads the list, so that this load is the one refused.
  sandbox.control.fault({ path, errorcode: 100009 });
  await see('体育彩票').tap();
  await button('重新加载').tap();
  await see('北境超级联赛').waitFor();

  for (const [across, name] of [
    [390, '冠军'],
    [-390, '联赛'],
  ] as const) {
    // The wheel acts on what lies under the pointer, so the pointer first goes to the middle of
    // the 390 wide page.
    await page.mouse.move(195, 400);
    await page.mouse.wheel(across, 0);
    await page.getByRole('tab', { name, selected: true }).waitFor();
    await see('全 部').waitFor();
    expect(sandbox.control.requests({ path }).at(-1)?.body.type).toBe(across > 0 ? 'outright' : 'match');
  }

  await button('搜索').tap();
  await field('输入球队名搜索').fill('灯塔');
  await page.keyboard.press('Enter');
  await see('灯塔山').tap();
  await see('半场').waitFor();
  await button('返回').tap();
  await see('取消').tap();

  // A list that is always at its end asks once for more, not for ever.
  await button('筛选').tap();
  await see('斯诺克').tap();
  await see('古城锦标赛').waitFor();
  // Requests that should not come can't be waited for; a second gives them time to show up.
  await page.waitForTimeout(1000);
  const pages = sandbox.control.requests({ path }).filter(({ body }) => body.sport === 'snooker');
  // One request for the page with the matches and one for the empty page after it.
  expect(pages.length).toBeLessThanOrEqual(2);
  await button('后一天').tap();
  await see('暂无记录').waitFor();
});

/** For each line of the chart that shows, how far its ends are from the rims of its two balls. */
const gapsOfLines = () =>
  phone.page
    .getByRole('tabpanel')
    .getByTestId('polyline')
    // It runs in the page, without the helpers that spreading and destructuring are compiled to.
    .evaluate((layer) => {
      const origin = layer.getBoundingClientRect();
      const balls = layer.parentElement?.querySelectorAll('[role=row] [style*=radius]');
      // Line n joins ball n to ball n + 1, so the order of the lines must be that of the rows.
      return Array.from(layer.children).flatMap((line, row) => {
        const style = (line as HTMLElement).style;
        const reach = Number.parseFloat(style.width) / 2;
        const angle = Number.parseFloat(style.transform.replace('rotate(', ''));
        // The middle of the line, in page coordinates. Turning a line about its middle leaves this
        // point in place.
        const x = origin.x + Number.parseFloat(style.left) + reach;
        const y = origin.y + Number.parseFloat(style.top) + 0.5;
        // With a reach of 20 and an angle of 0, the ends lie 20 left and 20 right of the middle;
        // the first belongs to the upper ball, the second to the next one.
        return [-reach, reach].map((end, step) => {
          const ball = balls?.[row + step]?.getBoundingClientRect() as DOMRect;
          const dx = x + end * Math.cos(angle) - ball.x - ball.width / 2;
          const dy = y + end * Math.sin(angle) - ball.y - ball.height / 2;
          // An end 10.3 from the centre of a ball 20 wide is 0.3 off its rim; too near and too far
          // count alike.
          return Math.abs(Math.hypot(dx, dy) - ball.width / 2);
        });
      });
    });

test('the lines of a chart meet their balls at every width, also beside scroll bars; the help lies over the settings', async () => {
  phone = await openPhone({ isDesktop: true });
  const { page, see, button } = phone;
  await phone.start();
  await see('一分时时彩').tap();
  await button('更多').tap();
  await see('走势图').tap();
  await button('基本走势').tap();
  await see('前三走势').tap();
  await button('设置').tap();
  await see('50期').tap();
  await see('帮助').tap();
  await see('2. 统计').waitFor();
  await button('返回').tap();
  await button('确认').tap();

  for (const name of ['跨度', '和值']) {
    await page.getByRole('tab', { name }).tap();
    for (const width of [320, 390, 430]) {
      await page.setViewportSize({ width, height: 844 });
      // Measuring has to wait until the panel is laid out for the new width.
      await page.locator(`[role=tabpanel][style*="width: ${width}px"]`).first().waitFor();
      await page.getByRole('tabpanel').getByRole('row').nth(50).waitFor();
      expect(await page.getByRole('tab', { selected: true }).innerText()).toBe(name);
      const gaps = await gapsOfLines();
      // 50 draws are joined by 49 lines with two ends each. The count also keeps an empty chart
      // from passing.
      expect(gaps).toHaveLength(98);
      expect(Math.max(...gaps)).toBeLessThan(0.6);
    }
  }
});
