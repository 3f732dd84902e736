import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { latest } from '@/app/lib/latest';
import { fixed } from '@/app/lib/money';
import { succeeded } from '@/app/lib/outcome';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { watchTop } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { Notes } from '@/wallet/shared/Notes';
import { deposits } from '@/wallet/shared/orderKinds';
import { walletStores } from '@/wallet/stores';
import { AmountField } from '../AmountField';
import { BusyOverlay } from '../BusyOverlay';
import {
  ACTION_TYPE,
  chainNow,
  convertUSDTAmountRange,
  fixedAmountsOf,
  isOmbrix,
  isUSDT,
  type RechargeMerchant,
  SHORT_NAME,
  yuanFor,
} from '../merchant';
import { RechargeHeader } from '../parts';
import { rechargeFormStyles as form } from '../rechargeFormStyles';
import { useOwnCoupon } from '../useOwnCoupon';
import { DepositCouponRow } from './DepositCouponRow';
import { OmbrixLine } from './OmbrixLine';
import { submitDeposit } from './submitDeposit';

const BANK_NOTES = [
  '以上银行账号仅限本次存款使用，存款请依照当前页所显示的银行账号入款。如入款至已过期账号，无法查收，本公司概不负责！',
  '请進入到显示銀行卡的画面并確認无误後再执行轉帳，否則交易将視為失败',
];

const byPlace = (titles: (string | undefined)[]) => titles.map((title = '', key) => ({ key, title }));

const withRate = (merchant: RechargeMerchant) => ({ ...merchant, exchangeRate: merchant.exchangeRate || '0.0' });

/** Takes the amount for the merchant that was chosen when it opened. */
export const RechargeCashierScreen = observer(function RechargeCashierScreen() {
  const { recharge, ombrix } = useStores(walletStores);
  const { key } = useRoute();
  const [{ groupId }] = useState(recharge.selectedRechargeGroup);
  const [merchant, setMerchant] = useState(() => withRate(recharge.selectedMerchant));
  const [amount, setAmount] = useState(String(merchant.amount || ''));
  const [chosenChain, setChosenChain] = useState(merchant.list?.[0]);
  const [isCovered, setCovered] = useState(false);
  useOwnCoupon();
  useEffect(() => void ombrix.getOmbrixURLs(), [ombrix]);

  const [renewals] = useState(latest);
  async function renew() {
    const isLatest = renewals.start();
    const offers = await recharge.getMerchants(groupId, true);
    if (!offers.ok) return offers;
    const found = offers.data.find(
      ({ actionType, id, shortName }) =>
        actionType === merchant.actionType && id === merchant.id && shortName === merchant.shortName,
    );
    const offer = found && withRate(found);
    if (offer && isLatest()) setMerchant(offer);
    return succeeded({ offer });
  }
  // He may have been told that the rate or the limits have changed.
  useReturn(() => {
    setMerchant((known) => ({ ...known, offeredAt: 0 }));
    if (isUSDT(merchant) && auth.isLogin) void renew();
  });

  const fixedAmounts = fixedAmountsOf(merchant);
  const isCodeOrder = merchant.shortName === SHORT_NAME.USDT_CODE;
  const inCoins = isCodeOrder || merchant.shortName === SHORT_NAME.USDT;
  const chains = merchant.shortName === SHORT_NAME.USDT ? (merchant.list ?? []) : [];
  const chain = chosenChain && chainNow(chains, chosenChain);
  const hint = isCodeOrder ? '请手动输入' : '请输入充值金额';

  const [submit, isSubmitting] = usePending(() => {
    Keyboard.dismiss();
    return submitDeposit({
      merchant,
      amount,
      couponId: chosenCoupon.couponId,
      chain,
      key,
      isOnTop: watchTop(),
      setBusy: setCovered,
      setRate: (exchangeRate) => setMerchant({ ...merchant, exchangeRate }),
      renew,
      emptyAmount: () => setAmount(''),
    });
  });

  // Nothing can be changed until the press is over: what shows is what goes out.
  return (
    <>
      <Screen header={<RechargeHeader title="充值" />}>
        <View style={[form.block, form.apart]}>
          <View style={styles.way}>
            <Txt size={15}>充值方式</Txt>
            <Txt size={15} lines={2} style={styles.wayName}>
              {merchant.bankName || merchant.name}
            </Txt>
          </View>
          <AmountField
            label={inCoins ? '转帐数量' : '充值金额'}
            placeholder={fixedAmounts.length > 0 ? undefined : hint}
            editable={fixedAmounts.length === 0 && !isSubmitting}
            textStyle={[styles.amount, amount !== '' && styles.typed]}
            value={amount}
            onChange={setAmount}
          />
          {fixedAmounts.length > 0 ? (
            <View style={styles.choices}>
              <ChoiceGrid
                look="outline"
                columns={4}
                disabled={isSubmitting}
                options={byPlace(fixedAmounts)}
                value={fixedAmounts.indexOf(amount)}
                onChange={(place) => setAmount(fixedAmounts[place] ?? '')}
              />
            </View>
          ) : null}
          {inCoins ? (
            <UsdtTerms merchant={merchant} amount={amount} />
          ) : (
            <Txt size={13} tone="muted" style={styles.range}>
              金额范围: {merchant.minAmount ?? 0}
              {Number(merchant.maxAmount) ? `-${merchant.maxAmount}元` : '元起'}
            </Txt>
          )}
        </View>
        {chains.length > 0 ? (
          <View style={[form.block, form.apart, styles.chains]}>
            <Txt size={15}>主网</Txt>
            <ChoiceGrid
              look="outline"
              columns={4}
              disabled={isSubmitting}
              options={byPlace(chains.map(({ cName }) => cName))}
              value={chain ? chains.indexOf(chain) : -1}
              onChange={(place) => setChosenChain(chains[place])}
            />
          </View>
        ) : null}
        {isUSDT(merchant) ? null : <DepositCouponRow amount={amount} disabled={isSubmitting} />}
        {merchant.actionType === ACTION_TYPE.BANK_ACCOUNT ? (
          <Notes title="温馨提示" lines={BANK_NOTES} style={styles.notes} />
        ) : null}
        <View style={form.buttons}>
          <PrimaryButton
            text={isCodeOrder ? '锁定汇率并下单' : '确认'}
            disabled={amount === ''}
            loading={isSubmitting || deposits.isOut}
            onPress={() => submit()}
          />
        </View>
        {isOmbrix(merchant) ? <OmbrixLine /> : null}
      </Screen>
      {isCovered ? <BusyOverlay onHide={() => setCovered(false)} /> : null}
    </>
  );
});

function UsdtTerms({ merchant, amount }: { merchant: RechargeMerchant; amount: string }) {
  const { minAmount = 0, maxAmount } = convertUSDTAmountRange(merchant);
  return (
    <DetailLines
      style={styles.terms}
      lines={[
        { label: '转帐范围 (USDT)', value: Number(maxAmount) ? `${minAmount}~${maxAmount}` : `${minAmount}起` },
        { label: '兑换比例 (USDT/RMB)', value: merchant.exchangeRate },
        { label: '到帐金额 (RMB)', value: fixed(yuanFor(amount, merchant.exchangeRate)), tone: 'primary' },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  way: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.regular,
    borderBottomWidth: 1,
    borderBottomColor: surfaces.line,
  },
  wayName: { flex: 1, textAlign: 'right' },
  amount: { textAlign: 'right', color: tones.main },
  typed: { fontSize: 20, fontWeight: '500' },
  choices: { paddingTop: space.regular },
  range: { marginVertical: 12 },
  terms: { paddingVertical: 7 },
  chains: { gap: space.small, paddingVertical: space.regular },
  notes: { marginBottom: 0 },
});
