/*
 * Shows one message, taken from the inbox store by the id in the route, and lets its owner delete
 * it. The message is looked up once, on the first render, and marked as read by an effect after
 * that. Message then draws either a plain notice or an answer with the user's own report quoted
 * below it.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { goBack, watchTop } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { tellRefusal } from '@/app/session/tellRefusal';
import { homeStores } from '@/home/stores';
import { TextButton } from '@/ui/controls/buttons';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import type { SiteMessage } from './siteMessage';

/** One message of the inbox. Opening it marks it as read. */
export const InboxMessageScreen = observer(function InboxMessageScreen() {
  const { inbox, auth } = useStores(homeStores);
  const { messageId } = useParams('InboxMessage');
  // It stays readable when the list below lets go of it, as long as its owner is here.
  const [opened] = useState(() => inbox.find(messageId));
  // After a logout the text and the delete button go at once and the empty state shows, although
  // the copy is still held. A message that wasn't found on opening looks the same.
  const message = auth.isLogin ? opened : undefined;
  // What markAsRead returns goes to React as the effect's cleanup, so it has to stay undefined or
  // a function, not a promise.
  useEffect(() => inbox.markAsRead(messageId), [inbox, messageId]);

  async function remove() {
    // Taken before the request, while this screen is surely the one in front. If the user leaves
    // during the wait, goBack is skipped and doesn't close the page he has moved to.
    const isOnTop = watchTop();
    tellRefusal(await inbox.remove(messageId));
    if (isOnTop()) goBack();
  }

  return (
    <Screen
      header={
        <PageHeader
          headerTitle="站内信详情"
          headerRight={message && (() => <TextButton text="删除" size={15} tone="white" onPress={remove} />)}
        />
      }
      state={message ? undefined : 'empty'}
      backgroundColor={surfaces.card}
    >
      {message ? <Message {...message} /> : null}
    </Screen>
  );
});

function Message({ title, content, isReply, userReport, ownerResponse, createdAt, repliedAt }: SiteMessage) {
  // For a reply the large text is the answer and this its time; createdAt then dates the quoted
  // report. Without a time the line is left out.
  const time = isReply ? repliedAt : createdAt;
  return (
    <View style={styles.message}>
      <Txt size={18} bold selectable>
        {title}
      </Txt>
      {time ? (
        <Txt size={12} tone="muted" figures>
          {dayjs(time).format('YYYY-MM-DD HH:mm')}
        </Txt>
      ) : null}
      <Txt size={15} selectable style={styles.text}>
        {isReply ? ownerResponse : content}
      </Txt>
      {isReply ? (
        <View style={styles.quote}>
          <Txt size={13} tone="muted">
            {createdAt ? `您于 ${dayjs(createdAt).format('YYYY.MM.DD')} 反馈：` : '您的反馈：'}
          </Txt>
          <Txt tone="muted" selectable>
            {userReport}
          </Txt>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: space.tiny, padding: space.regular },
  text: { marginTop: space.small, lineHeight: 24 },
  quote: {
    gap: space.tiny,
    marginTop: space.regular,
    paddingLeft: space.small,
    borderLeftWidth: 3,
    borderLeftColor: surfaces.line,
  },
});
