/*
 * Builds the screen of one hall from notices, banner, messages, mention chips and, once a user
 * name is known, the composer. `useRoom` makes a single `Room` and keeps it open while the screen
 * is mounted. The composer and the message actions get the same `Draft` and the same `covered`,
 * which lays a word over the screen while a task runs. `useCramped` watches the height of the
 * content and decides whether the banner is shown.
 */
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useNoSwipeBack } from '@/app/navigation/backControl';
import { goBack, navigate, removeCard } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { ContactButton } from '@/app/session/ContactButton';
import { SignedIn } from '@/app/session/SignedIn';
import { showAlert } from '@/ui/dialogs/alerts';
import { LoadingOverlay } from '@/ui/dialogs/LoadingOverlay';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { LotteryBannerCarousel } from '../banner/LotteryBannerCarousel';
import { Composer } from '../input/Composer';
import { Draft } from '../input/draft';
import { NoticeMarquee } from '../notices/NoticeMarquee';
import { chatStores } from '../stores';
import { AtMentionChips } from './AtMentionChips';
import { MessageList } from './MessageList';
import { messageActions } from './messageActions';
import { Room } from './room';

/** The room of one hall. */
export const InteractionLobbyScreen = observer(function InteractionLobbyScreen() {
  const room = useRoom();
  // The initializer runs once, so what is being written outlives every render.
  const [draft] = useState(() => new Draft());
  const [cover, covered] = useCover();
  // Room, draft and `covered` all keep their identity, and so does `actions`. `MessageList` builds
  // its `renderItem` from it; a new object at each render would draw the rows again.
  const actions = useMemo(() => messageActions({ room, draft, covered }), [room, draft, covered]);
  useNoSwipeBack();
  const [isCramped, measure] = useCramped();
  const { auth } = useStores();

  return (
    <Screen
      scroll={false}
      header={<RoomHeader name={room.hall.name} />}
      footer={auth.user.userName ? <Composer room={room} draft={draft} covered={covered} /> : null}
    >
      <View style={styles.fill} onLayout={measure}>
        <NoticeMarquee hall={room.hall} />
        <View style={isCramped && styles.away}>
          <LotteryBannerCarousel hallId={room.hall.id} />
        </View>
        <View style={styles.fill}>
          <SignedIn>
            <MessageList room={room} actions={actions} />
            <AtMentionChips />
          </SignedIn>
        </View>
      </View>
      <LoadingOverlay isShow={cover !== undefined} word={cover} />
    </Screen>
  );
});

/** Open for as long as the screen stands. It keeps its hall when a way back leads here without params. */
function useRoom(): Room {
  const { InteractiveMsg, interactionHallNavigation: ways } = useStores(chatStores);
  const { id = InteractiveMsg.hallId } = useParams('InteractionLobby');
  // The key names this very card, so a removal closes it and not whichever card is on top.
  const { key } = useRoute();
  // Made once: later params don't switch the room to another hall. A hall that isn't among the
  // configs is stood for by its bare id, and the header then shows its default title.
  const [room] = useState(
    () => new Room(InteractiveMsg.hallConfigs.find((hall) => hall.id === id) ?? { id }, () => tellRemoval(key)),
  );
  // Before the effects of its parts: opening drops whatever has been asked for until then.
  useLayoutEffect(() => {
    // The cleanup takes back both flags, so a way home that was set for this room doesn't carry
    // over to the next one.
    ways.setNeedBackToInteractionLobby(true);
    room.open();
    return () => {
      ways.setNeedBackToInteractionLobby(false);
      ways.setIsInteractionLobbyBackToHome(false);
      room.close();
    };
  }, [room, ways]);
  return room;
}

/**
 * The card goes only after the alert's promise has resolved, so the room stays behind the message
 * until then.
 */
async function tellRemoval(roomKey: string) {
  await showAlert({
    title: '温馨提示',
    message: '您已被管理员移除房间,如有疑问请联系客服!',
    buttons: [{ text: '我知道了', style: styles.understood }],
  });
  removeCard(roomKey);
}

/**
 * A content height from here up always leaves the banner in place.
 */
const ROOM_FOR_BANNER = 380;
/** More than a browser's bars take when they come and go. */
const LOWEST_KEYBOARD = 120;

/** True while a keyboard or a panel leaves so little height that the banner gives its place to the messages. */
function useCramped() {
  // The measured view fills its parent, so hiding the banner doesn't change the height that
  // decided it, and the two can't chase each other.
  const [isCramped, setCramped] = useState(false);
  const tallest = useRef(0);
  function measure(event: LayoutChangeEvent) {
    const { height } = event.nativeEvent.layout;
    // The tallest height stands for the screen without a keyboard. With 700 the limit is min(380,
    // 580) = 380, so 350 is cramped. With 450 it is min(380, 330) = 330, so 350 isn't: a low
    // screen alone never hides the banner.
    tallest.current = Math.max(tallest.current, height);
    // Under another card a browser measures nothing.
    if (height > 0) setCramped(height < Math.min(ROOM_FOR_BANNER, tallest.current - LOWEST_KEYBOARD));
  }
  return [isCramped, measure] as const;
}

/** The word on the cover over the room, and how a task puts it there. */
function useCover() {
  const [word, setWord] = useState<string>();
  // The cover goes whether the task succeeds or fails, and the returned promise settles as the
  // task did, so a failure is still the caller's to handle.
  const covered = useCallback(<T,>(shown: string, task: Promise<T>) => {
    setWord(shown);
    return task.finally(() => setWord(undefined));
  }, []);
  return [word, covered] as const;
}

const RoomHeader = observer(function RoomHeader({ name }: { name?: string }) {
  // The way back is looked up at the press, not when the header is drawn: it leads to the bottom
  // of the stack if the flag is set by then, otherwise one card back.
  const { InteractiveMsg, interactionHallNavigation: ways } = useStores(chatStores);
  const { isAdmin } = InteractiveMsg;
  const navigation = useNavigation();
  return (
    <PageHeader
      headerTitle={name || '互动大厅'}
      onPressBack={() => (ways.isInteractionLobbyBackToHome ? navigation.dispatch(StackActions.popToTop()) : goBack())}
      headerRight={() =>
        isAdmin ? (
          <HeaderIcon icon="ellipsis" label="更多设置" onPress={() => navigate('InteractiveHallSetting')} />
        ) : (
          <ContactButton />
        )
      }
    />
  );
});

/**
 * `display: 'none'` keeps the banner mounted, so it needn't start anew when the keyboard closes.
 */
const styles = StyleSheet.create({ fill: { flex: 1 }, away: { display: 'none' }, understood: { fontSize: 17 } });
