import { useState } from 'react';
import type { Failure, Outcome } from '@/app/lib/outcome';
import { watchTop } from '@/app/navigation/navigation';
import { failureText } from '@/app/net/failureText';
import { LateReply } from '@/app/net/httpClient';
import { tellUnknown } from '@/app/session/tellFailedChange';

interface Sequel {
  /** Tells of the success; closes the form or leads on only while it `isOnTop`. */
  onSent: (isOnTop: () => boolean) => unknown;
  /** Only while the form shows, and before the global handler speaks. */
  onFailed?: (error: Failure) => unknown;
}

/**
 * The sending of a form that is done after one success: it stays `isSending` from then on, until it has gone. `list` is
 * where he finds what he has sent, if anywhere.
 */
export function useSubmit(list?: string) {
  const [isSending, setSending] = useState(false);
  const [error, setError] = useState('');

  async function submit(send: () => Promise<Outcome<unknown>>, { onSent, onFailed }: Sequel): Promise<void> {
    const isOnTop = watchTop();
    setSending(true);
    setError('');
    const result = await send();
    if (result.ok) return void onSent(isOnTop);
    setSending(false);
    if (result.error instanceof LateReply) return;
    setError(tellUnknown(result.error, list) || failureText(result.error));
    if (isOnTop()) onFailed?.(result.error);
  }

  return { submit, isSending, error };
}
