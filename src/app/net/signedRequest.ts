import { uuid } from '@/app/lib/uuid';
import { buildSettings } from '@/platform/buildSettings';
import { deviceFacts } from '@/platform/device';
import { isWeb } from '@/platform/platformName';
import { installedVersion } from '@/platform/updates';
import { serverSeconds } from './clock';
import { baseAddress } from './domains';
import { REQUEST_KEYS } from './requestKeys';
import { sessionHeaders } from './session';
import { encrypt, generateSign, getShortServername } from './signing';
import { joinAddress } from './transport';

export type Body = object | null | undefined;

/** Version, date, signature and the marks of this installation. The caller's body stays as it is. */
export async function signedRequest(path: string, body?: Body) {
  const { uniqueId } = await deviceFacts();
  // A browser names itself. No `await` inside the literal below: some Hermes compilers lose the member.
  const userAgent = isWeb ? undefined : `Talvix/${await runningVersion()}`;
  const timestamp = serverSeconds();
  const plain = { ...body } as Record<string, unknown>;
  const isSignUp = path.includes(REQUEST_KEYS.REGIST);
  const dated = isSignUp ? plain : { ...plain, nonce: uuid(), timestamp };
  return {
    method: 'POST' as const,
    address: joinAddress(baseAddress(), path),
    body: JSON.stringify(isSignUp ? { data: encrypt(JSON.stringify(plain)) } : dated),
    headers: {
      'Content-Type': 'application/json',
      Sign: generateSign(dated, buildSettings.signKey),
      'X-Channel-Name': encodeURIComponent(buildSettings.channel),
      'X-Encrypt-Type': '1',
      'Device-Id': uniqueId,
      'verification-token': verificationToken(timestamp),
      ...(userAgent && { 'User-Agent': userAgent }),
      // The time is the same for everybody, and a token renewed in that reply would be lost.
      ...(path === REQUEST_KEYS.GETTIMESTAMP ? {} : sessionHeaders()),
    },
  };
}

function verificationToken(timestamp: number): string {
  try {
    return encodeURIComponent(encrypt(`${timestamp}@${getShortServername()}`));
  } catch {
    return '';
  }
}

let version: Promise<string> | undefined;

function runningVersion() {
  version ??= installedVersion()
    // Android refuses a header that isn't ASCII, and with it the whole request.
    .then((name) => name.replace(/[^ -~]+/g, encodeURIComponent))
    .catch(() => '')
    .then((name) => name || 'v1.0.0');
  return version;
}
