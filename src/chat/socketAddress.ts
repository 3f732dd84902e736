import { buildSettings } from '@/platform/buildSettings';

const isTestServer =
  (buildSettings.testServers as string[]).includes(buildSettings.apiServer) ||
  buildSettings.apiServer.includes(buildSettings.testServerMark);

/** Where the chat hall opens its socket. */
export const wssUrl = isTestServer ? buildSettings.testChatServer : buildSettings.chatServer;
