import { buildSettings } from '@/platform/buildSettings';

/** What requests for a site's offer name it by. */
export const siteType = 'talvix';
export const channel = { channelName: buildSettings.channel };
