import { DEMO_ACCOUNTS } from './demoAccounts';
import { type SandboxOptions, startSandbox } from './sandbox';

/** What tests start without, since it would stand in their way. */
const everything: SandboxOptions = {
  popups: true,
  switches: {
    redPackageLink: 'http://127.0.0.1:4101/red-envelope',
    deviceBind: 1,
    sportSwitch: process.env.TALVIX_SPORTS === 'classic' ? 0 : 1,
    interactivehallStatus: 1,
  },
};

startSandbox({ ...everything, port: 4100, gamePort: 4101 }).then(({ address, gameAddress }) => {
  console.log(`Talvix stand-in server: ${address} (games and pages: ${gameAddress})`);
  for (const { userName, password, note } of DEMO_ACCOUNTS) console.log(`  ${userName} / ${password}  ${note}`);
});
