import { openPhone, type Phone } from './support/phone';

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

test('HTML of the server shows its pictures, and no other page in it or in its place', async () => {
  const { page, see, button, sandbox } = phone;
  const foreign = 'http://foreign.test';
  const asked: string[] = [];
  await page.context().route(`${foreign}/**`, (route) => {
    asked.push(new URL(route.request().url()).pathname);
    return route.fulfill({ contentType: 'text/html', body: '<input>' });
  });
  const aboutUs = `<META http-equiv="refresh" content="0;url=${foreign}/refresh"><iframe src="${foreign}/frame"></iframe>
    <object data="${foreign}/object"></object><embed src="${foreign}/embed"><img src="${foreign}/picture"><p>我们是谁</p>`;
  sandbox.control.fault({ path: 'api/General/aboutUs', data: { aboutUs } });
  await phone.start();
  await see('我的').tap();
  await button('设置').tap();
  await see('关于我们').tap();
  await page.frameLocator('iframe').getByText('我们是谁').waitFor();
  await page.frames()[1]?.waitForLoadState();
  await page.frameLocator('iframe').getByText('我们是谁').tap();
  expect(asked).toEqual(['/picture']);
});
