import { type ComponentProps, type ReactNode, useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/app/navigation/navigation';
import { TextButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { KeyboardSpacer, Keypad } from '@/ui/fields/Keypad';
import { Divider } from '@/ui/screen/Card';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

type Figure = number | string | undefined;

/** What the player has, and how much of it may leave the account. */
export function BalanceLine({ balance, withdrawable }: { balance: Figure; withdrawable: Figure }) {
  const sum = (label: string, value: Figure) => (
    <Txt size={13} tone="muted">
      {label}
      <Mark tone="primary" figures>
        {value}
      </Mark>
      元
    </Txt>
  );
  return (
    <View style={styles.balances}>
      {sum('余额', balance)}
      {sum('可提现金额:', withdrawable)}
    </View>
  );
}

interface SumBoxProps {
  title: string;
  amount: string;
  onPress: () => void;
  /** At the left of the way to the audit. */
  hint?: ReactNode;
}

/** A sum that is typed on the keypad of a `KeypadPage`. */
export function SumBox({ title, amount, onPress, hint }: SumBoxProps) {
  const press = () => {
    Keyboard.dismiss();
    onPress();
  };
  return (
    <View style={styles.box}>
      <Press label={`${title} ${amount}`.trim()} feedback="none" style={styles.entry} onPress={press}>
        <Txt size={15}>{title}</Txt>
        <Txt size={28} tone={amount ? 'main' : 'faint'} figures lines={1}>
          <Mark size={24} tone="main">
            {'¥ '}
          </Mark>
          {amount || '0'}
        </Txt>
      </Press>
      <Divider />
      <View style={styles.foot}>
        <View style={styles.fill}>{hint}</View>
        <TextButton text="稽核详情" size={13} tone="progress" onPress={() => navigate('WithDrawCheckList')} />
      </View>
    </View>
  );
}

interface KeypadPageProps extends ComponentProps<typeof Keypad> {
  /** What may move out of sight while he types. */
  above: ReactNode;
  /** The `SumBox`, and what follows it. */
  children: ReactNode;
}

/** Content that scrolls, with a keypad over its foot. When that opens, the sum moves up as far as it has to. */
export function KeypadPage({ above, children, ...keypad }: KeypadPageProps) {
  const sumTop = useRef(0);
  const scroller = useRef<ScrollView>(null);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.fill}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom }}
        onContentSizeChange={() => keypad.open && scroller.current?.scrollTo({ y: sumTop.current })}
      >
        {above}
        <View
          onLayout={({ nativeEvent }) => {
            sumTop.current = nativeEvent.layout.y;
          }}
        >
          {children}
        </View>
        {keypad.open ? <KeyboardSpacer /> : null}
      </ScrollView>
      <Keypad backdrop {...keypad} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  balances: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.small,
    paddingVertical: 12,
    paddingHorizontal: space.regular,
  },
  box: { paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  entry: { gap: space.small, paddingTop: space.regular, paddingBottom: space.small },
  foot: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: space.small },
});
