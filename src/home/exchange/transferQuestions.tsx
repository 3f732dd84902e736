import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CardButtons, CardTitle, DialogCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

const ask = (title: string, content: ReactNode) =>
  openDialog<boolean>({
    slot: 'modal',
    label: title,
    otherwise: false,
    closesByKeys: true,
    render: (answer) => (
      <DialogCard
        width={300}
        header={<CardTitle text={title} />}
        contentStyle={styles.content}
        footer={
          <CardButtons
            size={16}
            buttons={[
              { text: '取消', style: styles.cancel, onPress: () => answer(false) },
              { text: '确定', onPress: () => answer(true) },
            ]}
          />
        }
      >
        {content}
      </DialogCard>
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

const styles = StyleSheet.create({
  content: { padding: space.medium },
  cancel: { color: tones.muted },
  sum: { flexShrink: 1 },
});
