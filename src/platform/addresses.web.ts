const schemesOfBrowsers = /^(https?|mailto|tel):/i;

export const canOpen = async (address: string) => schemesOfBrowsers.test(address);

/** In a tab of its own that can't reach back into the client. */
export async function openInSystem(address: string): Promise<boolean> {
  if (!schemesOfBrowsers.test(address)) return false;
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
}
