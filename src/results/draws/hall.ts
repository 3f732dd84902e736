import { asList } from '@/app/lib/asList';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';

export interface LotteryHallEntry {
  id: number;
  name?: string;
  icon?: string;
}

/** A lottery as the hall has it. One that takes no bets isn't there. */
export async function getHallEntry(lotteryId: number, quiet = false): Promise<LotteryHallEntry | undefined> {
  const [entry] = asList(await post<LotteryHallEntry[]>('GET_DIGITAL_HALL', { id: lotteryId, ...channel }, { quiet }));
  return entry?.id === undefined ? undefined : entry;
}
