import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Poll } from '@/app/lib/poll';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import type { HallConfig } from '../records';
import { chatStores } from '../stores';

const EVERY = 60_000;

/** How many are online by the server's last word, where the hall shows that. For an `observer`. */
export function useOnlineCount({ id, ccuStatus }: HallConfig): number | undefined {
  const { auth, InteractiveMsg } = useStores(chatStores);
  const { getHallUserCount } = InteractiveMsg;
  const [count, setCount] = useState<number>();
  const isRefused = useRef(false);
  const asks = useIsFocused() && isOn(ccuStatus) && auth.isLogin;

  useEffect(() => {
    if (!asks || isRefused.current) return;
    const poll = new Poll(async () => {
      const result = await getHallUserCount(id, true);
      const online = result.ok ? Number.parseInt(`${result.data.onlineUserCount}`, 10) : Number.NaN;
      setCount(online >= 0 ? online : undefined);
      if (!result.ok && result.error.errorcode !== undefined) isRefused.current = true;
      return !isRefused.current;
    }, EVERY);
    return () => poll.stop();
  }, [asks, id, getHallUserCount]);

  return count;
}
