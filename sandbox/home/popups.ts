/*
 * Supplies the content of the pop-ups and the notice board, either a fixed set of samples or an
 * empty one. Text entries are built by `text`, while image entries are written out with a poster.
 */
import type { Call } from '../handler';
import { poster } from '../site/pictures';

const text = (id: number, name: string, ...paragraphs: string[]) => ({
  id,
  name,
  format: 'text',
  text: paragraphs.map((words) => `<p>${words}</p>`).join(''),
});

/**
 * Has the same outer fields as `popups`, so a reply keeps its shape when there is nothing to show.
 */
export const NO_POPUPS = { popup: [], noticeBoard: { title: '', showCheck: 0, boards: [] }, appLock: [] };

/** A window to acknowledge, one to close, and a board that shows once a day. */
export const popups = ({ pages }: Call) => ({
  popup: [
    {
      ...text(1, '防诈骗提醒', '近期有人冒充客服索要密码与验证码，请勿相信。', '充值请只使用“存款充值”中列出的渠道。'),
      showCheck: 1,
    },
    { id: 2, name: '中秋月圆', format: 'image', image: poster('festival', 'card'), url: `${pages}/red-envelope` },
  ],
  noticeBoard: {
    title: '平台公告',
    showCheck: 0,
    boards: [
      text(11, '例行维护', '每周三 03:00 至 04:00 例行维护，期间充值与提现可能延迟。', '已下注单不受影响。'),
      { id: 12, name: '账户安全', format: 'image', image: poster('safety', 'card') },
      text(13, '理性娱乐', '请量力而行，适可而止。', '如需暂停账户，请联系客服。'),
    ],
  },
  appLock: [],
});
