/*
 * Draws what a message holds. `Bubble` picks a component from the `BUBBLES` table by the message's
 * type and passes its own props on. Envelopes and orders report their taps to `actions`, while a
 * picture opens in a dialog right here.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { viewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { CachedCdnImage } from '@/ui/pictures/images';
import { corners } from '@/ui/tokens/look';
import { EmojiText } from '../emoji/EmojiText';
import { EnvelopeBubble } from '../envelopes/EnvelopeBubble';
import { showHallDialog } from '../hallDialog';
import { FollowOrderSuccesMessage } from '../orders/FollowOrderSuccesMessage';
import { LotteryOrderBubble, SportOrderBubble } from '../orders/OrderBubble';
import type { MessageActions } from './messageActions';
import type { BubbleMessage } from './messages';

type Type = BubbleMessage['type'];

interface Props<Content = BubbleMessage> {
  content: Content;
  isOwn: boolean;
  actions: MessageActions;
}

/**
 * The mapped type asks for an entry for every message type, so a new one doesn't compile until it
 * has its bubble. `Extract` narrows `content` for each entry, which is why `content.packId` needs
 * no check.
 */
const BUBBLES: { [One in Type]: ComponentType<Props<Extract<BubbleMessage, { type: One }>>> } = {
  text: ({ content, isOwn }) => (
    <View style={[styles.text, isOwn ? styles.own : styles.other]}>
      <EmojiText textContent={content.text} position={isOwn ? 'right' : 'left'} />
    </View>
  ),
  // Its size is known before it has come, so that the list doesn't move then.
  image: ({ content }) => (
    <Press label="图片" onPress={() => void showWhole(content.image)}>
      <CachedCdnImage source={{ uri: content.image }} style={styles.picture} />
    </Press>
  ),
  redPack: ({ content, actions }) => (
    <EnvelopeBubble message={content.redPack} onPress={() => actions.openEnvelope(content.packId)} />
  ),
  // A follow result is told apart first, then a sports order; whatever is left is drawn as a
  // lottery order.
  order: ({ content, actions }) =>
    content.orderType === 'follow' ? (
      <FollowOrderSuccesMessage orderInfo={content.orderInfo} follower={content.user.realName} />
    ) : content.orderType === 'sports' ? (
      <SportOrderBubble order={content.orderInfo} toFollowOrder={actions.followSport} />
    ) : (
      <LotteryOrderBubble order={content.orderInfo} toFollowOrder={actions.followLottery} />
    ),
};

/** What a message holds, by its type. */
export function Bubble(props: Props) {
  // TypeScript can't tell that the entry found fits this very content, hence the cast; it holds
  // because both go by the same `type`. The components are made once with the table, so a new
  // render doesn't mount them afresh.
  const Content = BUBBLES[props.content.type] as ComponentType<Props>;
  return <Content {...props} />;
}

/**
 * A tap anywhere on the picture closes it. `viewport()` is called when the dialog is drawn, so the
 * size is the one of that moment, and `contain` fits the whole picture inside the padding.
 */
const showWhole = (uri: string) =>
  showHallDialog('图片', (close) => (
    <Press label="关闭" feedback="none" onPress={() => close()}>
      <CachedCdnImage source={{ uri }} resizeMode="contain" style={[viewport(), styles.whole]} />
    </Press>
  ));

const styles = StyleSheet.create({
  text: { paddingVertical: 7, paddingHorizontal: 12, borderRadius: corners.card },
  own: { borderTopRightRadius: 2, backgroundColor: '#d93f3f' },
  other: { borderTopLeftRadius: 2, backgroundColor: '#e5e5e5' },
  picture: { width: 150, height: 150, borderRadius: corners.card },
  // The frame keeps a screenshot from passing for the client itself.
  whole: { paddingVertical: 60, paddingHorizontal: 15, backgroundColor: '#000' },
});
