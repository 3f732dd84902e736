import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { Txt } from '@/ui/text/Txt';
import type { LoadFailure } from './loadFailure';

interface Props {
  failure: LoadFailure | undefined;
  emptyText: string;
  failedText?: string;
  onRetry: () => unknown;
}

/** In the place of prices: there are none, betting is closed for some hours, or they couldn't be loaded. */
export function NoPrices({ failure, emptyText, failedText, onRetry }: Props) {
  if (failure && !failure.closed) return <FailedView text={failedText} onRetry={onRetry} />;
  const { message, period } = failure?.closed ?? {};
  return (
    <EmptyView text={message || emptyText}>
      {period ? (
        <Txt size={12} tone="muted" figures>
          {period}
        </Txt>
      ) : null}
    </EmptyView>
  );
}
