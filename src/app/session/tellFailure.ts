import type { Failure } from '@/app/lib/outcome';
import { failureText } from '@/app/net/failureText';
import { LateReply } from '@/app/net/httpClient';
import { showToast } from '@/ui/dialogs/toast';

/**
 * For a request that a press waits for: the global handler passes over some failures, and the press would seem dead.
 * Where that handler has the server's words, they take the place of `text`.
 */
export function tellFailure(error: Failure, text = failureText(error)) {
  if (!(error instanceof LateReply)) showToast(text, { givesWay: true });
}
