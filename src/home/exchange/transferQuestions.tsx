/*
 * Asks the user to confirm a transfer or the return of all balances, and resolves to the answer.
 * Both questions go through one helper and only ask; sending the order is up to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { QuestionCard } from '@/ui/dialogs/QuestionCard';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Mark, Txt } from '@/ui/text/Txt';

/**
 * Closing the dialog without an answer counts as a no, so callers can go on whenever the result is
 * true.
 */
const ask = (title: string, content: ReactNode) =>
  openDialog<boolean>({
    slot: 'modal',
    label: title,
    otherwise: false,
    closesByKeys: true,
    render: (answer) => (
      <QuestionCard title={title} answer={answer}>
        {content}
      </QuestionCard>
    ),
  });

export function confirmsTransfer(from: string, to: string, amount: string) {
  const sum = (
    <Txt style={styles.sum}>
      <Mark tone="primary" figures>
        {amount}
      </Mark>
      元
    </Txt>
  );
  const lines = [
    { label: '转出平台：', value: from },
    { label: '转入平台：', value: to },
    { label: '转换金额：', value: sum },
  ];
  return ask('额度转换', <DetailLines lines={lines} />);
}

export const confirmsReturn = (appName: string) =>
  ask(
    '一键归户总额',
    <Txt size={15} center>
      您所有游艺平台的账户整数余额将回归至{appName}平台！
    </Txt>,
  );

/**
 * Lets a long amount shrink to the row instead of running past its edge.
 */
const styles = StyleSheet.create({
  sum: { flexShrink: 1 },
});
