/*
 * Lists, adds and removes the devices bound to an account; both changes go through `confirmed`
 * first, while reports are accepted and dropped.
 */
import { type Call, Refusal, type Routes, signedIn } from '../handler';

/** The player behind a request that he has to confirm with his fund password. */
function confirmed(call: Call) {
  const account = signedIn(call);
  // Must come before the comparison: with no password set, a request without one would match
  // undefined.
  if (!account.fundPassword) throw new Refusal(100501, '请先设置资金密码');
  if (call.body.fundPassword !== account.fundPassword) throw new Refusal(100502, '资金密码错误');
  return account;
}

export const deviceRoutes: Routes = {
  'api_talvix/Device/reportDeviceInfo': () => null,
  'api_talvix/Device/report': () => null,
  'api/User/getBindList': (call) => signedIn(call).devices,
  'api/User/addBindDevice': (call) => {
    const { devices } = confirmed(call);
    if (devices.length >= 3) throw new Refusal(100503, '最多绑定3台装置');
    const { deviceName, deviceId } = call.body;
    // The time of binding serves as the id by which `deleteBindDevice` finds the entry.
    devices.push({ bId: call.now, deviceName: String(deviceName), deviceId: String(deviceId) });
  },
  'api/User/deleteBindDevice': (call) => {
    const account = confirmed(call);
    account.devices = account.devices.filter(({ bId }) => bId !== Number(call.body.bId));
  },
};
