import { type ReactElement, type ReactNode, useState } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';
import { PullToRefresh } from '@/platform/PullToRefresh';
import { Spinner } from '@/ui/screen/Spinner';
import { surfaces } from '@/ui/tokens/look';

interface Props {
  /** The mark turns until its promise has settled. */
  onRefresh: () => unknown;
  /** Draws what scrolls, with the refresh control that it is given. */
  children: (refreshControl: ReactElement<RefreshControlProps> | undefined) => ReactNode;
}

/** Lets a list or a scroll view of your own be pulled down. `Screen` and `PagedListView` do it by themselves. */
export function Refreshable({ onRefresh, children }: Props) {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    try {
      await onRefresh();
    } finally {
      setRefreshing(false);
    }
  };
  return (
    <PullToRefresh
      refreshing={refreshing}
      onRefresh={refresh}
      mark={
        <View style={styles.mark}>
          <Spinner />
        </View>
      }
    >
      {children}
    </PullToRefresh>
  );
}

const styles = StyleSheet.create({
  mark: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.line,
    borderRadius: 18,
    backgroundColor: surfaces.card,
  },
});
