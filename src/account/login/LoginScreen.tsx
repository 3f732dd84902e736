import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { errorMsgTranslator } from '@/app/lib/coreUtils';
import { useStores } from '@/app/lib/stores';
import { wait } from '@/app/lib/wait';
import { endJump, navigate } from '@/app/navigation/navigation';
import { fastestAddress, serverMark } from '@/app/net/domains';
import { UserUnknown } from '@/app/session/authHolder';
import { contactService } from '@/app/session/contactService';
import { buildSettings } from '@/platform/buildSettings';
import { isWeb, platformName } from '@/platform/platformName';
import { TextButton } from '@/ui/controls/buttons';
import { CheckBox } from '@/ui/controls/choices';
import { showToast } from '@/ui/dialogs/toast';
import { CaptchaField } from '@/ui/fields/CaptchaField';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField } from '@/ui/fields/TextField';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { finishLogin } from './finishLogin';
import { LoginButtons } from './LoginButtons';
import { CAPTCHA_LENGTH, FUND_PASSWORD_LENGTH, LOGIN_ERROR, type LoginForm, loginReminders } from './loginForm';
import { SignInBanner } from './SignInBanner';
import { SignInFrame } from './SignInFrame';
import { LinkSeparator, SignInLinks } from './SignInLinks';

const PAUSE_BETWEEN_TRIES = 1500;

export const LoginScreen = observer(function LoginScreen() {
  const { auth } = useStores();
  const [form, setForm] = useState<LoginForm>({ userName: '', password: '', captcha: '' });
  const [reminders, setReminders] = useState<ReturnType<typeof loginReminders>>();
  const change = (typed: Partial<LoginForm>) => setForm((before) => ({ ...before, ...typed }));

  useEffect(() => {
    void auth.getInvitationCode();
    void auth.getRememberState().then((found) => {
      const { remember, username = '', password = '' } = auth.usetting;
      if (found.ok && remember) setForm((before) => ({ ...before, userName: username, password }));
    });
  }, [auth]);

  async function submit(asAgent: boolean) {
    setReminders(loginReminders(form));
    if (form.captcha.length === CAPTCHA_LENGTH) await send(asAgent);
    await wait(PAUSE_BETWEEN_TRIES);
  }

  async function send(asAgent: boolean) {
    const { userName, password, captcha, fundPassword = '' } = form;
    const result = asAgent
      ? await auth.loginAsProxy(userName, password, captcha, platformName, buildSettings.channel)
      : await auth.login(userName, password, captcha, platformName, fundPassword);

    if (!result.ok) {
      const mark = fastestAddress() ? serverMark() : '';
      if (!(result.error instanceof UserUnknown))
        showToast(errorMsgTranslator(result.error) ?? `${mark}-服务器异常`, { givesWay: true });
      void auth.getInvitationCode();
      const wantsMore = result.error.errorcode === LOGIN_ERROR.NEED_TRUST_DEVICE_OR_FUNDPASSWOD;
      if (wantsMore && !asAgent) change({ fundPassword });
      return;
    }
    const mustReset = !asAgent && Boolean(auth.loginRes.isResetPwd);
    const remember = auth.rememberSwitch;
    void auth.rememberLogin({ username: userName, remember, password: mustReset ? '' : password });
    if (mustReset) {
      // He comes back with a new password and needs a new picture.
      change({ password: '', captcha: '' });
      void auth.getInvitationCode();
    }
    await finishLogin(mustReset);
  }

  const { siteConfig } = auth;
  return (
    <SignInFrame title="登录" onClose={endJump}>
      <Txt size={24} bold lines={1} style={styles.welcome}>
        欢迎来到{siteConfig.appName}
      </Txt>
      <View style={styles.form}>
        <TextField
          icon="user-round"
          placeholder="请输入会员帐号"
          autoComplete="username"
          maxLength={100}
          value={form.userName}
          onChange={(userName) => change({ userName })}
        />
        <PasswordField
          icon="lock"
          placeholder="请输入密码"
          maxLength={100}
          value={form.password}
          onChange={(password) => change({ password })}
        />
        <CaptchaField
          icon="shield-check"
          picture={auth.InvitationCode}
          failed={auth.InvitationError !== null}
          onRenew={auth.getInvitationCode}
          error={reminders?.captcha}
          value={form.captcha}
          onChange={(captcha) => change({ captcha })}
        />
        {form.fundPassword === undefined ? null : (
          <TextField
            icon="key-round"
            placeholder="请输入资金密码"
            secureTextEntry
            autoComplete="off"
            maxLength={FUND_PASSWORD_LENGTH}
            error={reminders?.fundPassword}
            value={form.fundPassword}
            onChange={(fundPassword) => change({ fundPassword })}
          />
        )}
      </View>
      <View style={styles.remember}>
        <CheckBox
          text={isWeb ? '记住帐号' : '记住帐号密码'}
          checked={auth.rememberSwitch}
          onChange={auth.switchChanged}
        />
      </View>
      <LoginButtons isIncomplete={!form.userName || !form.password || !form.captcha} onSubmit={submit} />
      <SignInLinks>
        <TextButton text="立即注册" size={15} onPress={() => navigate('NormalRegist')} />
        <LinkSeparator />
        <TextButton text="找回密码" size={15} tone="main" onPress={contactService} />
      </SignInLinks>
      <SignInBanner />
    </SignInFrame>
  );
});

const styles = StyleSheet.create({
  welcome: { marginTop: space.large, marginHorizontal: 25 },
  form: { marginTop: space.medium, marginHorizontal: space.regular, gap: space.regular },
  remember: { margin: space.regular, alignItems: 'flex-end' },
});
