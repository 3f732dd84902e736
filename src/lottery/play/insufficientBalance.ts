import { navigate } from '@/app/navigation/navigation';
import { showPictureQuestion } from '@/ui/dialogs/pictureQuestion';

/** For a bet that costs more than the player has. The slip stays as it is while he pays in. */
export async function showInsufficientBalance(): Promise<void> {
  const paysIn = await showPictureQuestion({
    picture: 'wallet',
    text: '您的账户余额不足！',
    text4ok: '去充值',
  });
  if (paysIn) navigate('Recharge');
}
