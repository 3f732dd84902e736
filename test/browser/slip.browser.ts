/*
 * Fills betting slips and follows the money from the amounts on the screen to the bets and the
 * balance in the sandbox. Each test starts as a visitor on a narrow phone and logs in only when a
 * bet asks for it, as the first demo account, whose balance is read here.
 */
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import { openPhone, type Phone } from './support/phone';
import { logIn } from './support/steps';

const [{ userName }] = DEMO_ACCOUNTS;

let phone: Phone;
beforeEach(async () => {
  // The long period keeps the issues from moving on while the slip is filled, as one is named by
  // its number below.
  phone = await openPhone({ width: 360, lottery: { period: 3600 } });
  await phone.start();
});
afterEach(async () => {
  expect(phone.troubles).toEqual([]);
  await phone.close();
});

/** In yuan. */
const balance = () => Number(phone.sandbox.accounts.get(userName)?.balance) / 1000;
const bets = () => phone.sandbox.control.requests({ path: 'api_digital/Bet/bet' }).map(({ body }) => body);
/**
 * Unlike the finders of phone, this takes no last match: two visible boxes with one label make the
 * step fail.
 */
const numberBox = (label: string | RegExp) => phone.page.getByLabel(label, { exact: true }).filter({ visible: true });

async function addRandom() {
  await phone.button('机选').tap();
  await phone.button('添加注单').tap();
}

test('a slip with two stakes is chased over three issues, through a login; a saved play is changed and bet', async () => {
  const { see, button, page } = phone;
  await see('一分时时彩').tap();
  await addRandom();
  await button('单注金额2元').tap();
  // The old 2 has to go first, or the 5 would make it 25.
  await button('退格').tap();
  await button('5').tap();
  await button('确认').tap();
  await addRandom();
  await see('待投注').tap();
  // One play at 2 yuan and one at 5.
  await see('7.00').waitFor();
  // The browser's back button closes the slip below the question: nobody is asked any more.
  await button('清空').tap();
  await see('确定要清空投注列表吗？').waitFor();
  await page.goBack();
  await see('确定要清空投注列表吗？').waitFor({ state: 'hidden' });
  await see('待投注').tap();

  await button('智能追号').tap();
  await numberBox('追号期数').fill('3');
  await numberBox('0003期倍数').fill('2');
  // The multiples 2, 1 and 1 add up to 4, and 4 times 7 yuan is 28.
  await see('28.00').waitFor();
  await button('投注').tap();
  await logIn(phone);
  const before = balance();
  // The first tap only led to the login; this one sends the bet. The single entry expected below
  // proves that.
  await button('投注').tap();
  await see('下注成功').waitFor();
  await see('待投注').waitFor();
  expect(bets()).toMatchObject([{ planList: [{ multiple: 2 }, { multiple: 1 }, { multiple: 1 }] }]);
  expect(balance()).toBe(before - 28);
  await see((before - 28).toFixed(3)).waitFor();

  await button('返回').tap();
  await see('一分六合彩').tap();
  await addRandom();
  await see('待投注').tap();
  await button('收藏').tap();
  await button('移除收藏').waitFor();
  await button('返回').tap();
  await button('收藏方案').tap();
  await button('编辑').tap();
  await numberBox(/单注金额$/).fill('1.5');
  await button('储存编辑').tap();
  await see('储存成功').waitFor();
  await see('全选').tap();
  await button('添加注单').tap();
  // The random play still in the slip costs 2 yuan, the edited one 1.5.
  await see('3.50').waitFor();
  await button('投注').tap();
  await see('下注成功').waitFor();
  await button('收藏方案').waitFor();
  expect(balance()).toBe(before - 28 - 3.5);
});
