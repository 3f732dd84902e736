import { errorMsgTranslator } from '@/app/lib/coreUtils';
import type { Failure } from '@/app/lib/outcome';
import { mayBeBooked, refusalIn } from './mayBeBooked';

/** The server's own words where it has said no. */
export const failureText = (error: Failure) =>
  (mayBeBooked(error) ? undefined : refusalIn(error)?.message) || errorMsgTranslator(error) || '请求失败,请重试!';
