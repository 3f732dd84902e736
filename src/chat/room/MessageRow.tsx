/*
 * Lays out one message: avatar at the side, then the sender's line, the bubble and a foot with the
 * time. The sender is compared with the signed-in user, and an own message gets the same layout
 * mirrored. What the message holds is left to `Bubble`, while taps on the avatar and on the trash
 * icon go to `actions`.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { Avatar } from '@/promotions/vip/Avatar';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import { Bubble } from './bubbles';
import type { MessageActions } from './messageActions';
import type { BubbleMessage } from './messages';
import { SenderDescription } from './SenderDescription';

const AVATAR = 38;

interface Props {
  message: BubbleMessage;
  actions: MessageActions;
}

/** A message with its sender and its time: the viewer's own at the right, paler until the server has relayed it. */
export const MessageRow = observer(function MessageRow({ message, actions }: Props) {
  const { auth, InteractiveMsg } = useStores(chatStores);
  const { isAdmin } = InteractiveMsg;
  // Removing needs an `mId` and a message that is no longer a preview, so an administrator sees no
  // trash icon before both hold.
  const { user, createdAt, isPreview, mId } = message;
  // Compared by `realName`, since `name` is the one put on display.
  const isOwn = user.realName === auth.user.userName;

  // A sender without a `realName` can't be mentioned, so a tap on his avatar does nothing. The
  // time is on a twelve-hour clock: 15:04:09 reads `03:04:09 pm`.
  return (
    <View style={[styles.row, isOwn && styles.reversed]}>
      <Avatar
        avatar={user.avatar}
        isAdmin={isAdmin}
        size={AVATAR}
        label={`@${user.name}`}
        onPress={() => user.realName && actions.mention(user)}
      />
      <View style={[styles.column, isOwn && styles.own]}>
        <SenderDescription msgData={message} />
        <View aria-busy={isPreview} style={[styles.bubble, isPreview && styles.pale]}>
          <Bubble content={message} isOwn={isOwn} actions={actions} />
        </View>
        <View style={[styles.foot, isOwn && styles.reversed]}>
          {createdAt ? (
            <Txt size={12} tone="quiet" figures>
              {dayjs(createdAt).format('hh:mm:ss a')}
            </Txt>
          ) : null}
          {isAdmin && mId && !isPreview ? (
            <Press label="删除消息" hitSlop={REACH} onPress={() => actions.remove(message)}>
              <Icon name="trash" size={14} color={tones.quiet} />
            </Press>
          ) : null}
        </View>
      </View>
    </View>
  );
});

/** Downwards, since the bubble above may be a button. */
const REACH = { top: 3, bottom: 27, left: 15, right: 15 };

/**
 * The foot has a fixed height, so a row doesn't grow when the time or the trash icon appears in
 * it. The 20 points of padding lie on the side away from the avatar and change sides with it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: space.small, paddingVertical: space.tiny },
  reversed: { flexDirection: 'row-reverse' },
  column: { flex: 1, alignItems: 'flex-start', gap: 3, paddingRight: 20 },
  own: { alignItems: 'flex-end', paddingRight: 0, paddingLeft: 20 },
  bubble: { maxWidth: '100%' },
  pale: { opacity: 0.5 },
  foot: { height: 17, flexDirection: 'row', alignItems: 'center', gap: space.small },
});
