import { type RefObject, useEffect } from 'react';
import type { FlatList } from 'react-native';

/**
 * Browsers leave what is being read in its place when something comes before it, but for Apple's. There the first row in
 * view is noted, and the list scrolls by as much as that row is moved.
 */
export function useKeptPlace(list: RefObject<FlatList | null>) {
  useEffect(() => {
    const area: HTMLElement | undefined = list.current?.getScrollableNode();
    const content = area?.firstElementChild;
    if (!area || !content || CSS.supports('overflow-anchor', 'auto')) return;

    let row: HTMLElement | undefined;
    let place = 0;
    function note() {
      const rows = [...(content?.children ?? [])] as HTMLElement[];
      const top = area?.scrollTop ?? 0;
      // At the very start he follows what comes. An empty box stands for rows that aren't drawn.
      row = rows.find((one) => top > 0 && one.hasChildNodes() && one.offsetTop + one.offsetHeight > top);
      place = row?.offsetTop ?? 0;
    }
    const changes = new MutationObserver(() => {
      const isHidden = area.clientHeight === 0;
      if (isHidden) return;
      const way = row?.isConnected && area.scrollTop > 0 ? row.offsetTop - place : 0;
      // Written without need, it would end a scroll that is under way.
      if (way !== 0) area.scrollTop += way;
      note();
    });
    area.addEventListener('scroll', note, { passive: true });
    changes.observe(content, { childList: true, subtree: true, characterData: true });
    return () => {
      area.removeEventListener('scroll', note);
      changes.disconnect();
    };
  }, [list]);
}
