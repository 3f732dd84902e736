import { checkPassword } from '../account/signIn';
import { Refusal, type Routes, signedIn } from '../handler';

export const passwordRoutes: Routes = {
  'api/Account/changePassword': (call) => {
    const account = signedIn(call);
    const { oldPassword, newPassword, newPasswordConfirm } = call.body;
    if (oldPassword !== account.password) throw new Refusal(100504, '旧密码错误');
    checkPassword(newPassword, newPasswordConfirm, account.userName);
    if (newPassword === oldPassword) throw new Refusal(100109, '新密码不能与原密码相同');
    account.password = String(newPassword);
  },
  'api/Account/changeFundsPassword': (call) => {
    const account = signedIn(call);
    const { oldFundsPassword, newFundsPassword, newFundsPasswordConfirm } = call.body;
    if (!account.fundPassword || oldFundsPassword !== account.fundPassword) throw new Refusal(100505, '旧资金密码错误');
    if (!/^\d{6}$/.test(String(newFundsPassword))) throw new Refusal(100204, '资金密码须为6位数字');
    if (newFundsPassword !== newFundsPasswordConfirm) throw new Refusal(100104, '两次输入的密码不一致');
    if (newFundsPassword === oldFundsPassword) throw new Refusal(100109, '新密码不能与原密码相同');
    account.fundPassword = String(newFundsPassword);
  },
};
