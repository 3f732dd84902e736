import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useKeptPlace } from '@/platform/keptPlace';
import { promotionStores } from '@/promotions/stores';
import { TextButton } from '@/ui/controls/buttons';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import { HallSystemMessage } from './HallSystemMessage';
import { MessageRow } from './MessageRow';
import type { MessageActions } from './messageActions';
import type { ChatMessage } from './messages';
import type { Room } from './room';

/** Who has scrolled back keeps his place when a message comes; who is at the newest end follows it. */
const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 80 };

const keyOf = ({ _id }: ChatMessage) => _id;

/**
 * The messages, newest at the bottom. The list stands upside down, so neither older messages nor the keyboard or a panel
 * move what is being read.
 */
export const MessageList = observer(function MessageList({ room, actions }: { room: Room; actions: MessageActions }) {
  const { auth, InteractiveMsg, cashback } = useStores(chatStores, promotionStores);
  const { messages } = InteractiveMsg;
  const list = useRef<FlatList<ChatMessage>>(null);
  useKeptPlace(list);

  useEffect(() => {
    if (cashback.vipLevelList.length === 0) void cashback.queryVIPLevelList();
  }, [cashback]);

  // Whoever has sent or shared something sees it, wherever he was reading.
  const [newest] = messages;
  const ownNewest = newest && !newest.system && newest.user.realName === auth.user.userName && newest._id;
  useEffect(() => {
    if (ownNewest) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [ownNewest]);

  // Unless a tap has to ask: a short list is always at its end.
  const loadOlder = () => room.history.state === 'idle' && room.loadOlder();
  const height = useRef(0);

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<ChatMessage>) =>
      item.system ? <HallSystemMessage currentMessage={item} /> : <MessageRow message={item} actions={actions} />,
    [actions],
  );

  return (
    <FlatList
      ref={list}
      inverted
      role="log"
      aria-label="聊天记录"
      data={messages}
      keyExtractor={keyOf}
      renderItem={renderItem}
      // A browser paints all rows that stand at nearly every frame of a scroll, seen or not.
      windowSize={5}
      maintainVisibleContentPosition={KEEP_PLACE}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      onEndReached={loadOlder}
      onEndReachedThreshold={1}
      // A list that can't be scrolled doesn't report that it still ends in sight. Under another card it has no size.
      onLayout={({ nativeEvent }) => {
        height.current = nativeEvent.layout.height;
      }}
      onContentSizeChange={(_, length) => length > 0 && length <= height.current && loadOlder()}
      ListHeaderComponent={<Connecting room={room} />}
      ListFooterComponent={<Older room={room} />}
    />
  );
});

/** Below the newest message: silence must not pass for a hall where nobody speaks. */
const Connecting = observer(function Connecting({ room }: { room: Room }) {
  return room.isJoined ? null : (
    <Txt role="status" size={12} tone="muted" center style={styles.connecting}>
      {room.joinRefusal || '连接中…'}
    </Txt>
  );
});

const Older = observer(function Older({ room }: { room: Room }) {
  const { state } = room.history;
  return (
    <View style={styles.older}>
      {state === 'waiting' ? <Spinner row size={14} word="加载中..." /> : null}
      {state === 'missed' || state === 'paused' ? (
        <TextButton
          text={state === 'missed' ? '加载失败，点击重试' : '继续加载'}
          size={13}
          tone="muted"
          onPress={room.loadOlder}
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: space.tiny },
  connecting: { padding: space.tiny },
  older: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
