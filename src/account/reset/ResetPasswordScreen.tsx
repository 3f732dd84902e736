/*
 * Makes a player replace the password his account came with, then sends him to the login. Both
 * entries are compared here, and the auth store carries out the change. Leaving the screen in any
 * way other than a successful reset calls auth.leaveReset, which the cleanup decides by a flag
 * that submit sets.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { isResetPassword } from '@/app/lib/validators';
import { navigate } from '@/app/navigation/navigation';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField } from '@/ui/fields/TextField';
import { Screen } from '@/ui/screen/Screen';
import { NoticeStrip } from '@/ui/text/Hint';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

const warnOfBrokenRule = (text: string) => {
  // Only a hint when a field loses focus, and it doesn't hold back submit. An empty field stays
  // quiet, so passing through it brings no toast; "abc" does, being too short.
  if (text && !isResetPassword(text)) showToast('密码长度8-16位字符，含大写字母+小写字母+数字组成');
};

/** The first login of an account that came with a password asks for one of the player's own. There is no way around. */
export const ResetPasswordScreen = observer(function ResetPasswordScreen() {
  const { auth } = useStores();
  const [password, setPassword] = useState('');
  const [rePassword, setRePassword] = useState('');
  // A ref and not state: the cleanup was created by an earlier render and would see the old value
  // of a state, while the ref gives it the current one.
  const isReset = useRef(false);
  useEffect(
    () => () => {
      // Runs on unmount, and also if auth were ever exchanged for another store.
      if (!isReset.current) void auth.leaveReset();
    },
    [auth],
  );

  async function submit() {
    Keyboard.dismiss();
    // Catches only the case of two empty fields, which would otherwise pass as equal. With one
    // filled in, the comparison below answers.
    if (!password && !rePassword) return showToast('请填写密码');
    if (password !== rePassword) return showToast('两次填写的密码不一致');
    const result = await auth.resetPassword({ password, rePassword });
    // The flag stays false here, so leaving after a failed attempt still counts as leaving without
    // a reset.
    if (!result.ok) return tellFailedChange(result);
    // Must be set before navigate: that may unmount the screen, and the cleanup would then call
    // leaveReset after a successful change.
    isReset.current = true;
    navigate('Login');
  }

  // Both fields trim while typing, so spaces at the ends never become part of the password and
  // can't make the two entries differ.
  return (
    <Screen title="重置密码">
      <NoticeStrip text="首次登录请重置密码" />
      <View style={styles.form}>
        <PasswordField
          label="输入密码"
          placeholder="请输入8-16位混合数字、大小写字母"
          autoComplete="new-password"
          value={password}
          onChange={(text) => setPassword(text.trim())}
          onBlur={() => warnOfBrokenRule(password)}
        />
        <TextField
          label="确认密码"
          secureTextEntry
          autoComplete="new-password"
          value={rePassword}
          onChange={(text) => setRePassword(text.trim())}
          onBlur={() => warnOfBrokenRule(rePassword)}
        />
      </View>
      <PrimaryButton text="确定" loading={auth.pending} style={styles.button} onPress={submit} />
      <View style={styles.tip}>
        <Txt size={13} bold>
          温馨提示
        </Txt>
        <Txt size={13} tone="muted">
          密码不能与初始密码、用户名相同，且密码不能过于简单
        </Txt>
      </View>
    </Screen>
  );
});

const styles = StyleSheet.create({
  form: { paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  button: { width: 'auto', marginVertical: space.large, marginHorizontal: space.regular },
  tip: { marginHorizontal: space.regular, gap: space.tiny },
});
