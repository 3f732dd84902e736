import type { Failure } from '@/app/lib/outcome';
import { LateReply } from '@/app/net/httpClient';
import { showToast } from '@/ui/dialogs/toast';

export const NO_RIGHT = '没有权限,请联系管理员!';

/** For a press that has failed. Where the global handler has the server's words, they take the place of these. */
export function tellFailure(error: Failure, text: string) {
  if (!(error instanceof LateReply)) showToast(text);
}
