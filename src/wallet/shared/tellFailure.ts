import type { Failure } from '@/app/lib/outcome';
import { failureText } from '@/app/net/failureText';
import { LateReply } from '@/app/net/httpClient';
import { showToast } from '@/ui/dialogs/toast';

/** For a request that a press waits for. The global handler passes over some failures, and the press would seem dead. */
export function tellFailure(error: Failure) {
  if (!(error instanceof LateReply)) showToast(failureText(error));
}
