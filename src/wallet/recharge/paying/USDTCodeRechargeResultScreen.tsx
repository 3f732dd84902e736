import { use, useEffect, useState } from 'react';
import { View } from 'react-native';
import { decimal } from '@/app/lib/money';
import { Poll } from '@/app/lib/poll';
import { navigate } from '@/app/navigation/navigation';
import { InSight } from '@/platform/motion';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showNotice } from '../notices';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { payingPage } from './payingPage';
import { UsdtPage } from './UsdtPage';

const SECONDS_TO_PAY = 200;
const TIPS = ['需要整个网路节点确认才能到帐。', '如停留此画面超过时间还未转帐，建议重新操作。'];

const showRecords = () => navigate('RechargeRecordList');

/** An order at a locked rate, which holds for a few minutes. */
export const USDTCodeRechargeResultScreen = payingPage(function USDTCodeRechargeResult({ order }) {
  const { merchant, reply } = order;
  const coins = decimal(reply.amount).div(decimal(merchant.exchangeRate)).round(6).toFixed();
  return (
    <UsdtPage
      merchant={merchant}
      coins={coins}
      yuan={reply.amount}
      address={reply.toAddress}
      qrCode={reply.codeImgUrl}
      tips={TIPS}
    >
      <View style={form.buttons}>
        <PaidButton />
      </View>
    </UsdtPage>
  );
});

/** Counts by the clock: the player pays in another app, while this one sleeps. */
function PaidButton() {
  const [end] = useState(() => Date.now() + SECONDS_TO_PAY * 1000);
  const [countdown, setCountdown] = useState(SECONDS_TO_PAY);
  const isRunning = use(InSight) && countdown > 0;

  useEffect(() => {
    if (!isRunning) return;
    const poll = new Poll(() => {
      const left = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      setCountdown(left);
      if (left === 0) showNotice({ text: '已过期，请确认充值记录', bold: true, close: '确认', onClose: showRecords });
      return left > 0;
    }, 1000);
    return () => poll.stop();
  }, [isRunning, end]);

  function confirmPaid() {
    setCountdown(0);
    showRecords();
  }
  return <PrimaryButton text={`已充值(${countdown})`} onPress={confirmPaid} />;
}
