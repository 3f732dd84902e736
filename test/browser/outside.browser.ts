import { once } from 'node:events';
import { listen, send } from '../../sandbox/server';
import { openPhone, type Phone } from './support/phone';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

test('HTML of the server shows its pictures, and no other page in it or in its place', async () => {
  const { page, see, button, sandbox } = phone;
  const asked: (string | undefined)[] = [];
  // A real one: the test driver may miss what a frame without an origin asks first.
  const { server, origin: foreign } = await listen(0, ({ url }, response) => {
    asked.push(url);
    send(response, { type: 'text/html', text: '<input>' });
  });
  server.unref();
  const aboutUs = `<META http-equiv="refresh" content="0;url=${foreign}/refresh"><iframe src="${foreign}/frame"></iframe>
    <object data="${foreign}/object"></object><embed src="${foreign}/embed"><img src="${foreign}/picture"><p>我们是谁</p>
    <svg><defs><a id="link" href="${foreign}/link"><text y="20">去外面</text></a></defs><use href="#link"/></svg>`;
  sandbox.control.fault({ path: 'api/General/aboutUs', data: { aboutUs } });
  await phone.start();
  await see('我的').tap();
  await button('设置').tap();
  await Promise.all([once(server, 'request'), see('关于我们').tap()]);
  await page.frameLocator('iframe').getByText('我们是谁').waitFor();
  await page.frames()[1]?.waitForLoadState();
  await page.frameLocator('iframe').locator('use').tap();
  await page.frameLocator('iframe').getByText('我们是谁').tap();
  expect(asked).toEqual(['/picture']);
});

test('a page that frames the client gets nothing to lay buttons of its own over', async () => {
  const { page, address, sandbox } = phone;
  const hostile = `${address}/hostile`;
  await page.route(hostile, (route) =>
    route.fulfill({ contentType: 'text/html', body: `<iframe src="${address}"></iframe>` }),
  );
  await page.goto(hostile);
  expect(await page.frames()[1]?.evaluate('document.getElementById("root")')).toBeNull();
  expect(phone.troubles).toEqual([expect.stringContaining('The client starts in no other page')]);
  expect(sandbox.control.requests()).toEqual([]);
});
