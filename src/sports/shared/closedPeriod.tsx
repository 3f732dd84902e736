import type { Failure } from '@/app/lib/outcome';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Txt } from '@/ui/text/Txt';
import { MARKET_CLOSED } from './sportsBets';

/** Why nothing is offered, and between which hours there is. */
export interface Closed {
  loadText: string;
  period?: { startTime?: string; endTime?: string };
}

/** Undefined for every other failure. */
export const closedOf = ({ errorcode, message, data }: Failure): Closed | undefined =>
  Number(errorcode) === MARKET_CLOSED ? { loadText: message, period: data ?? undefined } : undefined;

/** In the place of prices: there are none, or betting is closed for some hours. */
export function NothingOffered({ closed, text = '暂无数据,请下拉刷新' }: { closed?: Closed; text?: string }) {
  const { startTime, endTime } = closed?.period ?? {};
  return (
    <EmptyView text={closed?.loadText || text}>
      {startTime ? (
        <Txt size={12} tone="muted" figures center>
          {startTime} - {endTime}
        </Txt>
      ) : null}
    </EmptyView>
  );
}
