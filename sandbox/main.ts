/*
 * Starts the sandbox server with the settings of the whole site and prints its addresses and demo
 * logins once it is up.
 */
import { DEMO_ACCOUNTS } from './demoAccounts';
import { startSandbox } from './sandbox';
import { WHOLE_SITE } from './wholeSite';

/**
 * Spreading `false` adds nothing, so the switch changes only for 'classic'.
 */
const switches = { ...WHOLE_SITE.switches, ...(process.env.TALVIX_SPORTS === 'classic' && { sportSwitch: 0 }) };

startSandbox({ ...WHOLE_SITE, switches, port: 4100, gamePort: 4101 }).then(({ address, gameAddress }) => {
  console.log(`Talvix stand-in server: ${address} (games and pages: ${gameAddress})`);
  for (const { userName, password, note } of DEMO_ACCOUNTS) console.log(`  ${userName} / ${password}  ${note}`);
});
