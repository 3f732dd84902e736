import { auth } from '@/app/session/auth';
import { DEMO_ACCOUNTS } from '../../sandbox/demoAccounts';
import type { Sandbox } from '../../sandbox/sandbox';

/** Logs the demo player in, as the login form does, and waits until the client knows him. */
export async function signIn(
  sandbox: Sandbox,
  { userName, password } = DEMO_ACCOUNTS[0] as { userName: string; password: string },
) {
  await auth.getInvitationCode();
  const result = await auth.login(userName, password, sandbox.control.captcha(), 'android');
  if (!result.ok) throw new Error(`the login was refused: ${result.error.message}`);
  await auth.refresh();
}
