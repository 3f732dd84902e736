import { useStores } from '@/app/lib/stores';
import { Mark } from '@/ui/text/Txt';
import { securityStores } from '../stores';
import { PasswordChange } from './PasswordChange';

/** Changes the fund password. */
export function ResetPasscodeScreen() {
  const { securityCenter } = useStores(securityStores);
  return (
    <PasswordChange
      title="资金密码"
      words={{
        old: { label: '旧资金密码', placeholder: '请输入旧资金密码' },
        next: { label: '设置新资金密码', placeholder: '请设置新资金密码' },
        again: { label: '确认新资金密码', placeholder: '请再次确认新资金密码' },
      }}
      fields={{ maxLength: 6, inputMode: 'numeric', autoComplete: 'off', labelWidth: 117 }}
      rule={
        <>
          密码规则：须为<Mark tone="primary">6位数字</Mark>的密码
        </>
      }
      change={(oldFundsPassword, newFundsPassword, newFundsPasswordConfirm) =>
        securityCenter.changeFundsPassword({ oldFundsPassword, newFundsPassword, newFundsPasswordConfirm })
      }
    />
  );
}

/** Changes the login password. */
export function SetPasswordScreen() {
  const { securityCenter } = useStores(securityStores);
  return (
    <PasswordChange
      title="登录密码"
      words={{
        old: { label: '旧密码', placeholder: '请输入旧密码' },
        next: { label: '设置新密码', placeholder: '请输入新密码' },
        again: { label: '确认新密码', placeholder: '请再次确认密码' },
      }}
      fields={{ maxLength: 16, labelWidth: 87 }}
      rule={
        <>
          密码规则：<Mark tone="primary">密码长度8-16位字符，含大写字母+小写字母+数字组成</Mark>
        </>
      }
      mismatchText="新密码两次输入不一致"
      change={(oldPassword, newPassword, newPasswordConfirm) =>
        securityCenter.modifyPassWorld({ oldPassword, newPassword, newPasswordConfirm })
      }
    />
  );
}
