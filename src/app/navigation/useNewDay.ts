import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { serverToday } from '@/app/net/clock';
import { onForeground } from '@/platform/appState';

/** Runs `load` when the player comes back to a screen, or with it to the client, on another day of the platform's. */
export function useNewDay(load: () => unknown) {
  const newest = useRef(load);
  newest.current = load;
  const day = useRef(serverToday());
  useFocusEffect(
    useCallback(() => {
      const look = () => {
        if (day.current === serverToday()) return;
        day.current = serverToday();
        newest.current();
      };
      look();
      return onForeground(look);
    }, []),
  );
}
