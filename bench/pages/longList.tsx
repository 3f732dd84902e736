/*
 * Shows the client's own paged list and record row without a server, so that scrolling them can be
 * measured alone. The records are made up here, with sums from -400 to 499.
 */
import '@expo/metro-runtime';
import { registerRootComponent } from 'expo';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { PagedList } from '@/app/lib/pagedList';
import { PagedListView } from '@/ui/lists/PagedListView';
import { RecordRow } from '@/ui/lists/Row';

// A paged list with 2,000 records, as an account's movements look.
const rows = Array.from({ length: 2000 }, (_, id) => ({ id, sum: ((id * 37) % 900) - 400 }));
/**
 * The one page holds everything and is marked as the last.
 */
const list = new PagedList<(typeof rows)[number]>(async () => ({ rows, isLast: true }));
void list.open();

registerRootComponent(() => (
  <SafeAreaProvider>
    <View style={{ flex: 1 }}>
      <PagedListView
        list={list}
        rowKey={(row) => row.id}
        renderRow={(row) => (
          <RecordRow title={`五分时时彩 ${row.id}期`} note="12月26日 16:05" sum={String(row.sum)} state="已结算" />
        )}
      />
    </View>
  </SafeAreaProvider>
));
