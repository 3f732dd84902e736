import type { Openings, Phone } from '../phone';

const openDigits = ({ open }: Phone) => open('DeepLottery', { id: 1, categoryId: 1 });
const openMarkSix = ({ open }: Phone) => open('FlatLottery', { id: 71, categoryId: 8 });

async function openFilledSlip(phone: Phone) {
  await openDigits(phone);
  await phone.open('Betting', { id: 1 });
  await phone.press('机选一注');
}

export const openings: Openings = {
  DeepLottery: openDigits,
  FlatLottery: openMarkSix,
  Betting: openFilledSlip,
  async BetSettings(phone) {
    await openFilledSlip(phone);
    await phone.press('智能追号');
  },
  async Collect(phone) {
    await openMarkSix(phone);
    await phone.press('收藏方案');
  },
};
