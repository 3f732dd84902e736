import { endSignIn } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { FreePlayConfirm } from '@/ui/dialogs/trialConfirm';

/** Offers a trial account; taken on a form, it ends where that form was asked for. */
export async function takeTrial(): Promise<void> {
  const wantsTrial = await FreePlayConfirm({
    title: '免费试玩',
    message: '试玩账号只供玩家熟悉游戏。不允许充值和提款，且不享有参加优惠活动的权利，有效时间为72小时。',
  });
  if (wantsTrial && (await auth.freeTry()).ok) endSignIn();
}
