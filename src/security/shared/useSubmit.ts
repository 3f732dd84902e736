import { useState } from 'react';
import { errorMsgTranslator } from '@/app/lib/coreUtils';
import type { Failure, Outcome } from '@/app/lib/outcome';
import { watchTop } from '@/app/navigation/navigation';
import { LateReply } from '@/app/net/httpClient';
import { mayBeBooked, refusalIn } from '@/app/net/mayBeBooked';

interface Sequel {
  /** Tells of the success; closes the form or leads on only while it `isOnTop`. */
  onSent: (isOnTop: () => boolean) => unknown;
  /** Only while the form shows, and before the global handler speaks. */
  onFailed?: (error: Failure) => unknown;
}

/** The server's own words where it has said no. */
export const failureText = (error: Failure) =>
  (mayBeBooked(error) ? undefined : refusalIn(error)?.message) || errorMsgTranslator(error) || '请求失败,请重试!';

/** The sending of a form that is done after one success: it stays `isSending` from then on, until it has gone. */
export function useSubmit() {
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
    setError(failureText(result.error));
    if (isOnTop()) onFailed?.(result.error);
  }

  return { submit, isSending, error };
}
