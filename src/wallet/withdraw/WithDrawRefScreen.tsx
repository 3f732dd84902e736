import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UserRecord } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

const WARNING = '注意：上述的每日是指以24小时内的计算';

function limitsOf(user: UserRecord): string[] {
  const { everydayWithdrawCount: count = '', everydayWithdrawFreeCount: free = '', withdrawFee: fee = '' } = user;
  return [
    '确认提款时提交的的银行信息的正确性。\n必须保证银行卡用户名与注册时提交的用户真实姓名一致',
    `单笔提款金额最低金额为${user.everytimeWithdrawMinAmount || 0}元，最高限制${user.everytimeWithdrawMaxAmount || 0}元。`,
    `为保证账户资金安全，会员提款每天限${count}次，每日限制金额${user.everydayWithdrawMaxAmount || 0}元，` +
      `每日免手续费${free}次，超出${free}次需扣除手续费按：提款金额*${fee}%计算`,
    `您今日已提款次数为${user.todayWithdrawNum || 0}次，已提现金额为${user.todayWithdrawAmount || 0}元`,
    WARNING,
  ];
}

/** The limits of withdrawals, and how much of them is used up. */
export const WithDrawRefScreen = observer(function WithDrawRefScreen() {
  const { auth } = useStores();
  // The record counts the withdrawals up to its last load.
  useEffect(() => void auth.refresh(), [auth]);
  return (
    <Screen title="限额说明" backgroundColor={surfaces.card}>
      <View style={styles.page}>
        <Txt size={16} bold>
          温馨提示：
        </Txt>
        {limitsOf(auth.user).map((text) => (
          <View key={text} style={styles.point}>
            <Txt size={10} tone="primary" aria-hidden style={styles.line}>
              ●
            </Txt>
            <Txt tone={text === WARNING ? 'primary' : 'main'} style={[styles.line, styles.text]}>
              {text}
            </Txt>
          </View>
        ))}
      </View>
    </Screen>
  );
});

const styles = StyleSheet.create({
  page: { gap: space.regular, padding: space.regular },
  point: { flexDirection: 'row', gap: space.small },
  line: { lineHeight: 22 },
  text: { flex: 1 },
});
