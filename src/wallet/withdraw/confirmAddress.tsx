import { StyleSheet } from 'react-native';
import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { QuestionCard } from '@/ui/dialogs/QuestionCard';
import { DetailLines } from '@/ui/lists/DetailLines';
import { space } from '@/ui/tokens/look';
import { Notes } from '../shared/Notes';
import type { WithdrawRequest } from './withdrawChoice';

/** Only the coins of wallets are worth one yuan. */
export const addressNotes = (type: number) => [
  '请确认钱包地址与钱包种类是否一致',
  ...(type === WITHDRAW_TYPE.WALLET ? ['数字钱包货币与RMB汇率为 1:1'] : []),
];

interface Payout {
  request: Omit<WithdrawRequest, 'fundsPassword'>;
  chain?: string;
}

/** Money that goes to a wrong address doesn't come back: the player sees the request once more. */
export const confirmAddress = (payout: Payout) =>
  openDialog<boolean>({
    slot: 'modal',
    label: '提币确认',
    otherwise: false,
    closesByKeys: true,
    render: (answer) => <Confirmation {...payout} answer={answer} />,
  });

function Confirmation({ request, chain, answer }: Payout & { answer: (isRight: boolean) => unknown }) {
  const { withdrawType, usdtAddress, amount } = request;
  return (
    <QuestionCard title="提币确认" answer={answer}>
      <DetailLines
        lines={[
          { label: '提币地址', value: usdtAddress },
          withdrawType === WITHDRAW_TYPE.USDT && { label: '主网类型', value: chain },
          { label: '提现金额', value: `${amount || 0} RMB` },
        ]}
      />
      <Notes
        title="我已了解并确认同意："
        tone="primary"
        lines={addressNotes(withdrawType).map((note, place) => `${place + 1}. ${note}`)}
        style={styles.notes}
      />
    </QuestionCard>
  );
}

const styles = StyleSheet.create({
  notes: { marginHorizontal: 0, marginTop: space.small, marginBottom: 0 },
});
