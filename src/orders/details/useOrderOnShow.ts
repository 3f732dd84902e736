import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Outcome } from '@/app/lib/outcome';
import { useStores } from '@/app/lib/stores';

interface Options {
  load: () => Promise<Outcome<unknown>>;
  /** The order at hand is the one that the screen was opened with. */
  isHeld: boolean;
  /** It isn't asked for anew at the opening. */
  startsLoaded?: boolean;
}

export type OrderOnShow = ReturnType<typeof useOrderOnShow>;

/**
 * Loads a screen's order when it opens, and again whenever it is on top without it: details lie over each other and
 * share one store. `state` is missing once the order may show. For an `observer`.
 */
export function useOrderOnShow({ load, isHeld, startsLoaded }: Options) {
  const { isLogin } = useStores().auth;
  const isOnTop = useIsFocused();
  const [step, setStep] = useState<'due' | 'loading' | 'failed' | 'loaded'>(startsLoaded ? 'loaded' : 'due');
  const isShown = step === 'loaded' && isHeld;

  useEffect(() => {
    if (!isLogin && step === 'failed') setStep('due');
    if (!isLogin || !isOnTop || isShown || step === 'loading' || step === 'failed') return;
    setStep('loading');
    void load().then(({ ok }) => setStep(ok ? 'loaded' : 'failed'));
  });

  const state: 'loading' | 'failed' | undefined = isShown ? undefined : step === 'failed' ? 'failed' : 'loading';
  return { state, isLogin, retry: () => setStep('due') };
}
