/** Only a browser brings old pages back. */
export const watchOldPage = (_sessionKey: string) => {};
