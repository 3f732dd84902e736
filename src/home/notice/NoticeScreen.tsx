/*
 * Loads the notices when the screen mounts and lists them over a thin vertical line. The store's
 * list supplies both the rows and the state that the screen shows, and a retry runs the same load
 * as the mount.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { homeStores } from '@/home/stores';
import { Screen } from '@/ui/screen/Screen';
import { surfaces } from '@/ui/tokens/look';
import { NoticeItem } from './NoticeItem';

/** The site's notices along a line. */
export const NoticeScreen = observer(function NoticeScreen() {
  const { notice } = useStores(homeStores);
  const { messages, noticeList, list } = notice;
  // The store binds its methods, so noticeList can be passed around bare and keeps its identity:
  // the effect runs on mount only.
  useEffect(() => void noticeList(), [noticeList]);

  return (
    <Screen title="公告" scroll={false} aboveEdge state={list.inPlace} onRetry={noticeList}>
      <View style={styles.line} />
      <FlatList
        data={messages}
        keyExtractor={({ title, createtime }) => `${createtime} ${title}`}
        renderItem={({ item }) => <NoticeItem {...item} />}
        // Each one is a page of its own: those further down are made one by one.
        initialNumToRender={3}
        maxToRenderPerBatch={1}
        ListFooterComponent={<View style={styles.end} />}
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 18.5, top: 0, bottom: 0, width: 1, backgroundColor: surfaces.fieldLine },
  end: { height: 20 },
});
