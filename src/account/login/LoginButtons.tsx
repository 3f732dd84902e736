import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { space } from '@/ui/look';
import { LinearRadiusButton } from '@/ui/PrimaryButton';
import { Spinner } from '@/ui/Spinner';

interface Props {
  isIncomplete: boolean;
  onSubmit: (asAgent: boolean) => Promise<void>;
}

/** One way in, or two from an address where special agents may log in. */
export const LoginButtons = observer(function LoginButtons({ isIncomplete, onSubmit }: Props) {
  const { login } = useStores();
  const [isPending, setPending] = useState(false);
  useEffect(() => void login.checkIpWhiteList(), [login]);

  async function submit(asAgent: boolean) {
    setPending(true);
    await onSubmit(asAgent);
    setPending(false);
  }

  if (login.loading) {
    return (
      <View style={[styles.row, styles.waiting]}>
        <Spinner size={28} />
      </View>
    );
  }
  if (isPending) {
    return (
      <View style={styles.row}>
        <SignInButton text="登录" loading />
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <SignInButton text="登录" disabled={isIncomplete} onPress={() => submit(false)} />
      {login.loginAsProxy ? (
        <SignInButton text="特殊代理登录" disabled={isIncomplete} onPress={() => submit(true)} />
      ) : null}
    </View>
  );
});

interface SignInButtonProps {
  text: string;
  loading?: boolean;
  disabled?: boolean;
  onPress?: () => unknown;
}

export const SignInButton = (button: SignInButtonProps) => (
  <LinearRadiusButton {...button} btnStyle={styles.pill} style={styles.button} textStyle={styles.text} />
);

const styles = StyleSheet.create({
  row: { height: 44, marginHorizontal: space.regular, flexDirection: 'row', gap: space.regular },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  pill: { flex: 1, width: undefined, borderRadius: 22 },
  button: { height: 44 },
  text: { fontSize: 16, fontWeight: '600' },
});
