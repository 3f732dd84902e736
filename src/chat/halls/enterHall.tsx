import { HALL_CONFIGS } from '@/app/lib/appConstants';
import { isOn } from '@/app/lib/records';
import { singleFlight } from '@/app/lib/singleFlight';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { tellFailure } from '@/app/session/tellFailure';
import { HallThresholdCard } from '@/promotions/vip/HallThresholdCard';
import { showAuthAlert } from '@/ui/dialogs/authAlert';
import { hinted } from '@/ui/dialogs/hinted';
import { PasscodeSheet } from '@/ui/dialogs/PasscodeSheet';
import { showToast } from '@/ui/dialogs/toast';
import { showHallDialog } from '../hallDialog';
import { interactiveMsg } from '../interactiveMsgStore';
import type { HallConfig } from '../records';

const CODE_LENGTH = 6;

/** The checks at a hall's door. One hall at a time: the role that a room begins with must be its own. */
export const enterHall = singleFlight(async ({ id, addRule }: HallConfig) => {
  if (auth.isGuest) return void showAuthAlert('注册或登录正式帐号即可进入聊天室');
  const stillShows = watchTop();
  const needsCode = Number(addRule) === HALL_CONFIGS.ADD_RULE_TYPE.VIP;
  const addCode = needsCode ? await PasscodeSheet({ title: '请输入贵宾邀请序号' }) : '';
  if (needsCode && addCode?.length !== CODE_LENGTH) return;

  const result = await hinted(interactiveMsg.getRoleInfo({ id, addCode }));
  if (!stillShows()) return;
  if (!result.ok) return tellFailure(result.error, '获取权限错误,请重试!');
  const { role, loginMessage } = result.data;
  if (isOn(role?.login)) navigate('InteractionLobby', { id });
  else if (!loginMessage) showToast('暂无权限进入,请咨询客服!');
  else
    void showHallDialog('进入门槛', (close) => (
      <HallThresholdCard msg={`${loginMessage}`} onIknowPress={() => close()} />
    ));
});
