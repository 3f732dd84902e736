import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixed } from '@/app/lib/money';
import { usePending } from '@/app/lib/usePending';
import { TextButton } from '@/ui/controls/buttons';
import { Keys } from '@/ui/fields/Keypad';
import { PasscodeField } from '@/ui/fields/PasscodeField';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { CardTitle, SheetCard } from './DialogCard';
import { openDialog } from './dialogStack';

const LENGTH = 6;

interface PasscodeOptions {
  title?: string;
  /** The sum that the code lets go. */
  amount?: string | number;
  /** Adds the line for whoever has forgotten his password. */
  onService?: () => unknown;
  /**
   * Runs on "确认" while the sheet stays and takes no keys. Then the sheet closes, unless this answers "stay": the digits
   * are then still there to be put right.
   */
  submit?: (code: string) => Promise<unknown>;
}

/** Asks for a secret code of six digits. Answers those typed at "确认", however few; undefined when it is closed. */
export function PasscodeSheet({ title = '请输入资金密码', ...options }: PasscodeOptions = {}) {
  return openDialog<string | undefined>({
    slot: 'sheet',
    place: 'foot',
    label: title,
    otherwise: undefined,
    closesByKeys: true,
    render: (answer) => <Panel title={title} {...options} answer={answer} />,
  });
}

type PanelProps = PasscodeOptions & { title: string; answer: (code: string | undefined) => boolean };

function Panel({ title, amount, onService, submit, answer }: PanelProps) {
  const { bottom } = useSafeAreaInsets();
  const [code, setCode] = useState('');
  const [confirm, isSending] = usePending(async () => {
    if ((await submit?.(code)) !== 'stay') answer(code);
  });

  return (
    <SheetCard style={{ paddingBottom: bottom }}>
      <CardTitle plain text={title} style={styles.title} onClose={() => answer(undefined)} />
      <View style={styles.body}>
        {amount === undefined ? null : (
          <Txt size={30} figures center lines={1}>
            ¥ {fixed(amount)}
          </Txt>
        )}
        <PasscodeField value={code} length={LENGTH} />
        {onService ? (
          <View style={styles.service}>
            <Txt size={13} tone="muted">
              忘记密码?请
            </Txt>
            <TextButton text="联系在线客服" size={13} tone="progress" onPress={onService} />
          </View>
        ) : null}
      </View>
      <Keys text={code} maxDigits={LENGTH} places={0} busy={isSending} onChange={setCode} onConfirm={confirm} />
    </SheetCard>
  );
}

const styles = StyleSheet.create({
  title: { height: 50 },
  body: { gap: space.regular, paddingTop: space.tiny, paddingBottom: space.medium, paddingHorizontal: space.regular },
  service: { flexDirection: 'row', justifyContent: 'center' },
});
