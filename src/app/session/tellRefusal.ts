import type { Failure } from '@/app/lib/outcome';
import { SILENT_ERROR_CODES } from '@/app/net/failures';
import { showToast } from '@/ui/dialogs/toast';

/** After a press that came to nothing: says the refusals that the global handler keeps quiet about. */
export function tellRefusal(result: object & { error?: Failure }) {
  const { errorcode = 0, message } = result.error ?? {};
  if (SILENT_ERROR_CODES.includes(errorcode)) showToast(message || '请求失败,请重试!');
}
