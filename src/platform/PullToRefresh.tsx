import type { ReactElement, ReactNode } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

export interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh: () => unknown;
  /** What a browser shows while it is pulled; phones have a mark of their own. */
  mark: ReactNode;
  /** Draws what scrolls, with this refresh control where there is one. */
  children: (refreshControl: ReactElement<RefreshControlProps> | undefined) => ReactNode;
}

/** Pulling a list down beyond its start loads it anew. */
export function PullToRefresh({ refreshing, onRefresh, children }: PullToRefreshProps) {
  return children(<RefreshControl refreshing={refreshing} onRefresh={() => void onRefresh()} tintColor="#85858c" />);
}
