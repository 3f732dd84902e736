import { useCallback, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { MarqueeText } from '@/ui/text/MarqueeText';
import { chatStores } from '../stores';

/** Its own text, over and over; between two passes each greeting that waits gets one. */
export function HallMarquee({ text, speedX }: { text: string; speedX?: number }) {
  const store = useStores(chatStores).InteractiveMsg;
  const [pass, setPass] = useState<{ number: number; welcome?: string }>({ number: 0 });
  const next = useCallback(() => {
    const [welcome, ...waiting] = store.welcomeList;
    store.setWelcomeList(waiting);
    setPass(({ number }) => ({ number: number + 1, welcome }));
  }, [store]);
  const line = (pass.welcome ?? text).replace(/\s*\n\s*/g, ' ');
  return <MarqueeText key={pass.number} text={line} speedX={speedX} onEnd={next} />;
}
