import { buildSettings } from '@/platform/buildSettings';

/** Where the chat hall opens its socket. */
export function wssUrl(): string {
  const { apiServer, testServers, testServerMark, testChatServer, chatServer } = buildSettings;
  const isTestServer =
    (testServers as string[]).includes(apiServer) || (testServerMark !== '' && apiServer.includes(testServerMark));
  return isTestServer ? testChatServer : chatServer;
}
