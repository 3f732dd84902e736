import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { isOn } from '@/app/lib/records';
import { serverText } from '@/app/lib/serverTime';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { serverNow } from '@/app/net/clock';
import { auth } from '@/app/session/auth';
import { tellRefusal } from '@/app/session/tellRefusal';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { TextField } from '@/ui/fields/TextField';
import { deposits } from '@/wallet/shared/orderKinds';
import { BusyOverlay } from '../BusyOverlay';
import { RECHARGE_TYPE } from '../depositOrders';
import { yuanFor } from '../merchant';
import type { PlacedOrder } from '../placedOrder';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { recharge } from '../rechargeStore';
import { payingPage } from './payingPage';
import { UsdtBlock, UsdtPage } from './UsdtPage';

const TIPS = [
  '不含转帐手续费。',
  '需要整个网路节点确认才能到帐。',
  '对换比例是可变动的，请尽快完成转帐，如停留此超过15分钟，建议重新操作以获取最新兑换比例。',
];

/** The player sends coins to the platform's address, and then files the transfer. */
const USDTRechargeResult = observer(function USDTRechargeResult({ order }: { order: PlacedOrder }) {
  const { merchant, amount: coins } = order;
  const { cName = '', exchangeRate } = merchant;
  const yuan = yuanFor(coins, exchangeRate);
  const needsId = isOn(merchant.enforceTransaction);
  const [transactionId, setTransactionId] = useState('');
  const [isCovered, setCovered] = useState(false);

  async function file() {
    const isOnTop = watchTop();
    setCovered(true);
    const result = await recharge.updateCompanyRecharge({
      userName: auth.user.userName,
      amount: yuan.toNumber(),
      rechargeAccountId: merchant.id,
      rechargeType: RECHARGE_TYPE.USDT,
      rechargeDate: serverText(serverNow()),
      rechargeBankId: 0,
      remark: `${cName} 兑换比例:${exchangeRate} 兑换数量:${coins}${needsId ? ` 交易ID:${transactionId}` : ''}`,
      virtualCurrencyCoins: Number(coins),
      virtualCurrencyRate: Number(exchangeRate),
    });
    setCovered(false);
    if (result.status === 'failed') tellRefusal(result);
    if (result.status !== 'sent') return;
    order.markFiled();
    showToast('提单成功');
    if (isOnTop()) navigate('RechargeRecordList');
  }

  return (
    <>
      <UsdtPage
        merchant={merchant}
        coins={coins}
        yuan={fixed(yuan)}
        address={merchant.address}
        qrCode={merchant.qrCodeUrl}
        tips={TIPS}
      >
        {needsId ? (
          <UsdtBlock title="交易资讯">
            <TextField
              label="交易ID"
              placeholder="请输入交易ID"
              editable={!deposits.isOut && !order.isFiled}
              value={transactionId}
              onChange={(text) => setTransactionId(text.trim())}
            />
          </UsdtBlock>
        ) : null}
        <View style={form.buttons}>
          <PrimaryButton
            text="已支付我要提单"
            disabled={order.isFiled || (needsId && transactionId === '')}
            loading={deposits.isOut}
            onPress={file}
          />
        </View>
      </UsdtPage>
      {isCovered ? <BusyOverlay onHide={() => setCovered(false)} /> : null}
    </>
  );
});

export const USDTRechargeResultScreen = payingPage(USDTRechargeResult);
