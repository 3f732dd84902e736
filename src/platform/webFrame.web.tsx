import { type CSSProperties, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { PageFrameProps, TextFrameProps } from './webFrame';

/** A document given as text. The sandbox takes its origin away: no storage, no cookies, no way into the client. */
export function TextFrame({ label, document, scrolls, onMessage, style }: TextFrameProps) {
  const frame = useMessages('null', onMessage);
  return (
    <View style={style}>
      <iframe
        ref={frame}
        title={label}
        srcDoc={document}
        sandbox="allow-scripts"
        scrolling={scrolls ? 'auto' : 'no'}
        style={filling}
      />
    </View>
  );
}

/** All that a game or a payment page needs. Leading the whole window elsewhere, to a false login form say, isn't. */
const PAGE_RIGHTS = [
  'scripts',
  'same-origin',
  'forms',
  'popups',
  'modals',
  'downloads',
  'pointer-lock',
  'orientation-lock',
]
  .map((right) => `allow-${right}`)
  .join(' ');

/** A page that keeps its own origin, scripts and storage. Only its own origin's messages arrive. */
export function PageFrame({ label, address, scrolls, onMessage, onLoad, style }: PageFrameProps) {
  const frame = useMessages(new URL(address).origin, onMessage);
  return (
    <View style={style}>
      <iframe
        ref={frame}
        title={label}
        src={address}
        sandbox={PAGE_RIGHTS}
        allow="autoplay; fullscreen"
        scrolling={scrolls ? 'auto' : 'no'}
        onLoad={onLoad}
        style={filling}
      />
    </View>
  );
}

function useMessages(origin: string, onMessage?: (text: string) => void) {
  const frame = useRef<HTMLIFrameElement>(null);
  const newest = useRef(onMessage);
  newest.current = onMessage;

  useEffect(() => {
    function receive({ source, origin: sender, data }: MessageEvent) {
      if (source !== frame.current?.contentWindow || sender !== origin) return;
      newest.current?.(typeof data === 'string' ? data : JSON.stringify(data));
    }
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [origin]);

  return frame;
}

function parsed(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

export const isWebAddress = (address: string) => /^https?:$/.test(parsed(address)?.protocol ?? '');

/** A page of the client's own origin could read the session: it is never framed. */
export const isOwnAddress = (address: string) => parsed(address)?.origin === window.location.origin;

const filling: CSSProperties = { display: 'block', width: '100%', height: '100%', border: 0 };
