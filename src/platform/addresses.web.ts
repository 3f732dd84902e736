const schemesOfBrowsers = /^(https?|mailto|tel):/i;
/** Of apps that people pay or share with. Nobody hears whether the app is there, so these are the common ones alone. */
const schemesOfApps = /^(alipays?|weixin|mqq|chsp|baiduwallet|sinaweibo):/i;

const leadsToApp = (address: string) => schemesOfApps.test(address) && window.matchMedia('(pointer: coarse)').matches;

export const canOpen = async (address: string) => schemesOfBrowsers.test(address) || leadsToApp(address);

/** A page gets a tab of its own that can't reach back into the client. An app is the phone's to open: the client stays. */
export async function openInSystem(address: string): Promise<boolean> {
  if (leadsToApp(address)) window.location.href = address;
  else if (schemesOfBrowsers.test(address)) window.open(address, '_blank', 'noopener,noreferrer');
  else return false;
  return true;
}
