import type { SandboxOptions } from './sandbox';

/** The site as `npm start` has it. Most tests start without all this, since it would stand in their way. */
export const WHOLE_SITE = {
  popups: true,
  switches: {
    redPackageLink: 'http://127.0.0.1:4101/red-envelope',
    deviceBind: 1,
    sportSwitch: 1,
    interactivehallStatus: 1,
  },
} satisfies SandboxOptions;
