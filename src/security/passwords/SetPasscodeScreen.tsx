import { observer } from 'mobx-react-lite';
import { tellAndShowMember } from '@/account/tellAndShowMember';
import type { Failure } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { REALNAME } from '@/app/lib/validators';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { cleanJump, endJump, replaceCard } from '@/app/navigation/navigation';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { showToast } from '@/ui/dialogs/toast';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField } from '@/ui/fields/TextField';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Form } from '../shared/Form';
import { useSubmit } from '../shared/useSubmit';
import { useTrimmed } from '../shared/useTrimmed';
import { securityStores } from '../stores';
import { showRealNameExists } from './realNameExists';

const REAL_NAME_TAKEN = 300030;

/** Sets the six digits that confirm a withdrawal, and with them the name of the account's holder. */
export const SetPasscodeScreen = observer(function SetPasscodeScreen() {
  const { auth, securityCenter } = useStores(securityStores);
  const { user, siteConfig } = auth;
  const typedName = useTrimmed();
  const password = useTrimmed();
  const { submit, ...sending } = useSubmit();
  useNoSwipeBack();
  // A name that the server knows stays as it is, whatever it looks like: without it nobody gets his money out.
  const knownName = user.realName ?? '';
  const realName = knownName || typedName.value;
  const bindsDevices = isOn(siteConfig.deviceBind);

  function send() {
    const { isValid, errorMessage } = REALNAME.validateRealName(realName);
    if (!knownName && !isValid) return showToast(errorMessage);
    const form = { realName, fundsPassword: password.value };
    return submit(() => securityCenter.bindUserConfig(form), { onSent, onFailed });
  }

  function onSent(isOnTop: () => boolean) {
    if (!bindsDevices || auth.isSpecialUser || !isOnTop()) return tellAndShowMember('绑定成功', isOnTop);
    cleanJump();
    replaceCard('TrustDevice');
  }

  function onFailed(error: Failure) {
    if (error.errorcode === REAL_NAME_TAKEN) {
      error.propagate = false;
      void showRealNameExists(siteConfig.service);
    } else if (error.errorcode && error.message && !mayBeBooked(error)) showToast(error.message);
  }

  return (
    <Screen header={<PageHeader headerTitle="资金密码" onPressBack={endJump} />}>
      <Form
        {...sending}
        lead={
          bindsDevices
            ? '为了您账户安全，设置信任装置前请先设置资金密码'
            : '为了您账户安全，真实姓名需要与绑定银行卡姓名一致'
        }
        submitText="确认"
        isFilled={Boolean(realName && password.value)}
        onSubmit={send}
      >
        <TextField
          label="真实姓名"
          placeholder="请输入真实姓名"
          maxLength={REALNAME.REAL_NAME_MAX_LENGTH}
          editable={!knownName}
          value={realName}
          onChange={typedName.onChange}
        />
        <PasswordField
          label="资金密码"
          placeholder="请输入6位数字的密码"
          inputMode="numeric"
          autoComplete="off"
          maxLength={6}
          {...password}
        />
      </Form>
    </Screen>
  );
});
