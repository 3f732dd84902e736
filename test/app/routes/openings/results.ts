import type { Openings, Phone } from '../phone';

async function openSports({ open, press }: Phone) {
  await open('Result');
  await press('体育彩票');
}

export const openings: Openings = {
  DigitalListDetail: ({ open }) => open('DigitalListDetail', { lotteryId: 81, categoryId: 9 }),
  async SportDetail(phone) {
    await openSports(phone);
    await phone.press('全\n部');
  },
  async SearchPage(phone) {
    await openSports(phone);
    await phone.press('搜索');
  },
  async Trend({ open, press }) {
    await open('Trend', { lotteryId: 1, categoryId: 1 });
    await press('基本走势');
    await press('前三走势');
    await press('跨度');
    await press('设置');
  },
};
