/*
 * Runs the registration form from typing to the signed-in member. Name and password are judged
 * while they are typed, the site's extra fields and the captcha on submit, and only a form without
 * reminders is sent. The outcome then splits: success brings up the fund password overlay through
 * the auth store, an unclear result points to the login, and a refusal is told. After every
 * attempt that doesn't succeed a new captcha is fetched, because the picture and the typed code
 * belong to the same attempt.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SignInButton, SignInButtons } from '@/account/login/SignInButton';
import { SignInFrame } from '@/account/login/SignInFrame';
import { SignInLinks } from '@/account/login/SignInLinks';
import { accountStores } from '@/account/stores';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { goBack, navigate, watchTop } from '@/app/navigation/navigation';
import { UserUnknown } from '@/app/session/authHolder';
import { contactService } from '@/app/session/contactService';
import { tellUnknown } from '@/app/session/tellFailedChange';
import { tellRefusal } from '@/app/session/tellRefusal';
import { buildSettings } from '@/platform/buildSettings';
import { deviceFacts } from '@/platform/device';
import { platformName } from '@/platform/platformName';
import { TextButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { showConfirm } from '@/ui/dialogs/alerts';
import { CaptchaField } from '@/ui/fields/CaptchaField';
import { TextField } from '@/ui/fields/TextField';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { HintedField } from './HintedField';
import { RegistSuccessOverlay } from './RegistSuccessOverlay';
import {
  ERROR_CODE,
  fieldsOf,
  isPassword,
  isUserName,
  type Registration,
  type Reminders,
  registrationReminders,
} from './registrationForm';

/**
 * For a request whose outcome is unknown: the account may exist already, so trying to log in comes
 * before registering again.
 */
async function offerLogin() {
  const question = { title: '帐号可能已注册成功', message: '请先尝试登录', text4ok: '去登录' };
  if (await showConfirm(question)) navigate('Login');
}

/**
 * Every field starts as an empty string, never undefined: the checks compare with '' and read the
 * captcha's length.
 */
const blank: Registration = {
  userName: '',
  password: '',
  mobile: '',
  email: '',
  invitationCode: '',
  qq: '',
  captcha: '',
};

export const RegistrationScreen = observer(function RegistrationScreen() {
  const { auth, login, settings } = useStores(accountStores);
  const [form, setForm] = useState(blank);
  // Replaced as a whole on each submit, so a message stays while its field is being corrected and
  // goes with the next attempt.
  const [reminders, setReminders] = useState<Reminders>({});
  // Kept apart from the reminders because it comes from the server and has another life: it goes
  // as soon as the password field is focused again.
  const [passwordRefusal, setPasswordRefusal] = useState('');
  // Merges into the latest form rather than the one of this render, so two changes in quick
  // succession, such as autofill of name and password, don't undo each other.
  const change = (typed: Partial<Registration>) => setForm((before) => ({ ...before, ...typed }));
  useNoSwipeBack();

  useEffect(() => {
    void login.checkIpWhiteList();
    // What this loads is the captcha's picture, in spite of its name: CaptchaField gets
    // auth.InvitationCode as its picture. The site's settings, which decide about the extra
    // fields, are asked for after it.
    void auth.getInvitationCode().then(auth.getSiteConfig);
    // Handed back as the cleanup, so it runs when the screen goes away. It is passed uncalled and
    // has to work without its object in front.
    return auth.hideRegistSuccessesd;
  }, [auth, login]);

  const [submit, isPending] = usePending(async () => {
    const found = registrationReminders(form, auth.siteConfig);
    setReminders(found);
    // With a reminder found, && stops before send() and no request goes out.
    const isRegistered = Object.keys(found).length === 0 && (await send());
    // Reports the device only for a new account. The other branch also serves a form that was held
    // back by its reminders.
    if (isRegistered) void settings.reportDeviceInfoForUmengJpush(true);
    else void auth.getInvitationCode();
  });

  async function send(): Promise<boolean> {
    const { userName, password, captcha } = form;
    const shown = fieldsOf(auth.siteConfig).map(({ name }) => name);
    // A field that this site doesn't show goes out as an empty string, whatever the form holds. If
    // only the mobile number is shown, then email, invitationCode and qq are all sent as ''.
    const extra = (name: (typeof shown)[number]) => (shown.includes(name) ? form[name] : '');
    // Has to be taken before the first await; asked again afterwards, it keeps a late answer from
    // navigating or opening a dialog over another screen.
    const isOnTop = watchTop();
    const result = await auth.regist({
      deviceUniqueId: (await deviceFacts()).uniqueId,
      channel: buildSettings.channel,
      userName,
      password,
      mobile: extra('mobile'),
      email: extra('email'),
      invitationCode: extra('invitationCode'),
      qq: extra('qq'),
      captcha,
      terminal: platformName,
    });
    // Nothing to open here: the overlay appears by itself once auth.registerSuccessfully is set.
    if (result.ok) return true;
    const { error } = result;
    // A refusal that mentions the password is also put at its field, in addition to being told
    // below.
    if (error.message.includes('密码')) setPasswordRefusal(error.message);
    // Three cases in order: the account exists but its user couldn't be had, the outcome is
    // unknown, or the server refused. tellUnknown both reports the second case and says whether it
    // applies, so it must run before tellRefusal.
    if (error instanceof UserUnknown) {
      // The account exists: registering again would be refused.
      if (isOnTop()) navigate('Login');
    } else if (!tellUnknown(error)) tellRefusal(result);
    else if (isOnTop()) void offerLogin();
    // Makes submit fetch a new captcha.
    return false;
  }

  // Read during render, so the observer draws the extra fields as soon as the settings arrive.
  const { siteConfig } = auth;
  // Covers less than the reminders do. A captcha of two characters enables the button, but
  // pressing it only brings up the captcha's reminder, since four are required; missing extra
  // fields show up in the same way.
  const canSubmit = isUserName(form.userName) && isPassword(form.password) && form.captcha !== '';
  // The overlay stands beside the frame and not in its place, so the form stays mounted under the
  // card.
  return (
    <>
      <SignInFrame
        title="注册"
        onClose={goBack}
        headerRight={() => <HeaderIcon label="联系客服" icon="headset" color={tones.main} onPress={contactService} />}
      >
        <View style={styles.form}>
          <HintedField
            icon="user-round"
            placeholder="请输入帐号"
            autoComplete="username-new"
            rule={ERROR_CODE.NAME_FORM}
            isValid={isUserName}
            value={form.userName}
            onChange={(userName) => change({ userName })}
          />
          <HintedField
            isPassword
            icon="lock"
            placeholder="请输入密码"
            autoComplete="new-password"
            rule={ERROR_CODE.PWD_FORM}
            isValid={isPassword}
            refusal={passwordRefusal}
            onFocus={() => setPasswordRefusal('')}
            value={form.password}
            onChange={(password) => change({ password })}
          />
          {fieldsOf(siteConfig).map(({ name, icon, placeholder, inputMode, required }) => (
            <TextField
              key={name}
              icon={icon}
              placeholder={placeholder}
              inputMode={inputMode}
              required={required}
              maxLength={100}
              error={reminders[name]}
              value={form[name]}
              onChange={(text) => change({ [name]: text })}
            />
          ))}
          <CaptchaField
            icon="shield-check"
            required
            picture={auth.InvitationCode}
            failed={auth.InvitationError !== null}
            onRenew={auth.getInvitationCode}
            error={reminders.captcha}
            value={form.captcha}
            onChange={(captcha) => change({ captcha })}
          />
        </View>
        <View style={styles.button}>
          <SignInButtons isWaiting={login.loading}>
            <SignInButton text="注册" disabled={!canSubmit} loading={isPending} onPress={submit} />
          </SignInButtons>
        </View>
        <SignInLinks>
          <TextButton text="立即登录" size={15} onPress={() => navigate('Login')} />
        </SignInLinks>
        <View style={styles.terms}>
          <Txt size={13} tone="muted">
            注册即代表您已同意各项开户条约
          </Txt>
          <Press hitSlop={{ top: 13, bottom: 13, left: 0, right: 10 }} onPress={() => navigate('ServiceTerm')}>
            <Txt size={13} style={styles.termsLink}>
              “开户协议”
            </Txt>
          </Press>
        </View>
      </SignInFrame>
      {auth.registerSuccessfully ? <RegistSuccessOverlay /> : null}
    </>
  );
});

const styles = StyleSheet.create({
  form: { marginTop: space.regular, marginHorizontal: space.regular, gap: space.regular },
  button: { marginTop: space.large },
  terms: { marginVertical: space.large, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  termsLink: { color: tones.cancel, textDecorationLine: 'underline' },
});
