/*
 * Draws one inbox message as a sideways scroll view with two parts: the row itself, as wide as the
 * viewport, and a delete button just past its edge. The scroll position is the only thing that
 * tells whether the button is uncovered. Both presses go through closing, which slides the row
 * shut before it passes the tap on.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Dot } from '@/ui/text/Badge';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { timeAgo } from '../shared/timeAgo';
import type { SiteMessage } from './siteMessage';

/**
 * Both the button's width and the second snap offset. They have to agree, or the row would come to
 * rest with the button cut off or a gap beside it.
 */
const BUTTON = 75;

interface Props {
  message: SiteMessage;
  onOpen: () => unknown;
  onDelete: () => unknown;
}

/** A swipe to the left uncovers "删除". */
export function MessageRow({ message, onOpen, onDelete }: Props) {
  // The empty default keeps "undefined" out of the spoken labels when a message has no title.
  const { messageId, title = '', content, createdAt, isReply, userReport, ownerResponse } = message;
  // Anything but "yes" counts as unread, a missing value included.
  const isUnread = message.isRead !== 'yes';
  const { width } = useViewport();
  const slide = useRef<ScrollView>(null);
  // Wraps an action in a press handler. The row is shut first, so it isn't found swiped open on
  // the way back from the message, or when a deletion is refused and the row stays.
  const closing = (action: () => unknown) => () => {
    slide.current?.scrollTo({ x: 0 });
    return action();
  };

  return (
    <ScrollView
      // Rows are recycled, and another message must not find this one swiped.
      key={messageId}
      ref={slide}
      horizontal
      pagingEnabled
      snapToOffsets={[0, BUTTON]}
      decelerationRate="fast"
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      style={styles.slide}
    >
      <Press
        label={isUnread ? `${title}，未读` : title}
        feedback="tint"
        style={[styles.row, { width }]}
        onPress={closing(onOpen)}
      >
        <View style={styles.line}>
          <Txt size={16} bold lines={1} style={styles.fill}>
            {title}
          </Txt>
          <Txt size={12} tone="muted">
            {createdAt ? timeAgo(createdAt) : ''}
          </Txt>
        </View>
        <View style={styles.line}>
          <Txt size={13} tone="muted" lines={1} style={styles.fill}>
            {isReply ? `${userReport} || ${ownerResponse}` : content}
          </Txt>
          {isUnread ? <Dot style={styles.dot} /> : null}
        </View>
      </Press>
      <Press label={`删除${title}`} style={styles.delete} onPress={closing(onDelete)}>
        <Txt size={15} tone="white">
          删除
        </Txt>
      </Press>
    </ScrollView>
  );
}

/**
 * The button has no height of its own and takes that of the row beside it, which is at least 69
 * points.
 */
const styles = StyleSheet.create({
  slide: { borderBottomWidth: 1, borderBottomColor: surfaces.line, backgroundColor: surfaces.card },
  row: { minHeight: 69, justifyContent: 'center', gap: space.tiny, paddingHorizontal: space.regular },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  fill: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  delete: {
    width: BUTTON,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tones.primary,
  },
});
