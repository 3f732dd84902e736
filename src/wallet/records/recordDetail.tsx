import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { type DetailLine, DetailLines } from '@/ui/lists/DetailLines';
import { Gradient } from '@/ui/pictures/Gradient';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

interface Detail {
  sum: string;
  state: string | undefined;
  lines: (DetailLine | false)[];
  /** What the player can do about it. */
  actions?: (close: () => void) => ReactNode;
}

export const numberLine = (no: number | string | undefined): DetailLine => ({
  label: '交易单号',
  value: no,
  copy: true,
  copied: '交易单号复制成功',
});

/** One record over its list. Its slot is its own, so that a question or customer service can lie over it. */
export const showRecordDetail = (detail: Detail) =>
  openDialog<void>({
    slot: 'orderSummary',
    label: '交易详情',
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => <DetailBox {...detail} close={answer} />,
  });

function DetailBox({ sum, state, lines, actions, close }: Detail & { close: () => void }) {
  const head = (
    <View style={styles.head}>
      <Gradient from="#EE6100" to="#C90400" />
      <Txt size={30} tone="white" figures lines={1}>
        {sum}
      </Txt>
      {state ? (
        <View style={styles.badge}>
          <Txt size={13} tone="white">
            {state}
          </Txt>
        </View>
      ) : null}
    </View>
  );
  return (
    <DialogCard width={330} header={head} contentStyle={styles.content}>
      <DetailLines ruled lines={lines} />
      {actions?.(close)}
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  head: { height: 110, alignItems: 'center', justifyContent: 'center', gap: space.small },
  badge: { paddingVertical: 2, paddingHorizontal: 12, borderRadius: 11, backgroundColor: 'rgba(0, 0, 0, .2)' },
  content: { paddingVertical: space.tiny, paddingHorizontal: space.regular },
});
