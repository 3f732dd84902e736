import type { Openings, Phone } from '../phone';

/** The member centre loads the levels. */
async function openMyVip({ open, press }: Phone) {
  await open('Member');
  await press(/^VIP\d$/);
}

export const openings: Openings = {
  MyVIP: openMyVip,
  async VIPUpgradeInfo(phone) {
    await openMyVip(phone);
    await phone.press('查看更多VIP升级奖励');
    await phone.press('月礼金');
  },
  async CashbackInfo({ open, press }) {
    await open('Cashback');
    await press('返水比例');
  },
  async CashbackRecordDetail({ open, press }) {
    await open('CashbackRecord');
    await press('体育');
  },
  async CouponPage({ open, press }) {
    await open('CouponPage');
    await press('已使用');
    await press('周末彩票券');
  },
  async MyMission({ open, press }) {
    await open('MyMission');
    await press('任务说明');
  },
  async SportPlayRule({ open, press }) {
    await open('SportPlayRule');
    await press('主要市场');
    await press('让球');
  },
};
