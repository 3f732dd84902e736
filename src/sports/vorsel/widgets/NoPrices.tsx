import { NothingOffered } from '@/sports/shared/closedPeriod';
import { FailedView } from '@/ui/screen/EmptyView';
import type { LoadFailure } from './loadFailure';

interface Props {
  failure: LoadFailure | undefined;
  emptyText?: string;
  failedText?: string;
  onRetry: () => unknown;
}

/** In the place of prices: there are none, betting is closed for some hours, or they couldn't be loaded. */
export function NoPrices({ failure, emptyText, failedText, onRetry }: Props) {
  if (failure && !failure.closed) return <FailedView text={failedText} onRetry={onRetry} />;
  return <NothingOffered closed={failure?.closed} text={emptyText} />;
}
