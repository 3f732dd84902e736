import type { Openings, Phone } from '../phone';

async function enterHall({ signIn, open, press }: Phone) {
  await signIn({ userName: 'host01', password: 'Host2024' });
  await open('ChatLobby');
  await press('进入综合大厅');
}

const fromRoom =
  (...presses: string[]) =>
  async (phone: Phone) => {
    await enterHall(phone);
    for (const name of presses) await phone.press(name);
  };

export const openings: Openings = {
  InteractionLobby: fromRoom('表情', '[微笑]', '发送'),
  InteractiveHallSetting: fromRoom('更多设置'),
  InteractiveHallMember: fromRoom('更多设置', '指定禁言'),
  InteractiveHallAnnounce: fromRoom('更多设置', '公告'),
  OrderShare: fromRoom('更多', '分享注单'),
  async WalletRecord(phone) {
    await fromRoom('发红包')(phone);
    await phone.fill('请输入金额', '1');
    await phone.fill('请输入个数', '1');
    for (const name of ['塞钱进红包', /^领取红包/, '拆红包', '看看大家的手气>']) await phone.press(name);
  },
};
