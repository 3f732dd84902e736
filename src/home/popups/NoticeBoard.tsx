/*
 * Draws the board of announcements: a head with a cross, the count of unread pages, the current
 * page and the buttons to turn it. It holds no state of its own; the round keeps the pages, the
 * place and what was read, so a board that makes way for another popup reopens at the same page.
 * Presses call the round, and its changes redraw the board.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PopupAdvert } from '@/app/lib/records';
import { sitePictureUri } from '@/app/net/assets';
import { useViewport } from '@/platform/viewport';
import { TextButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { CardHead } from '@/ui/dialogs/DialogCard';
import { Icon } from '@/ui/pictures/Icon';
import { AutoHeightImageWithProgress, RichTextView } from '@/ui/popups/popupMedia';
import { Badge } from '@/ui/text/Badge';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import type { PopupRound } from './popupRound';

/** Announcements to leaf through. */
export const NoticeBoard = observer(function NoticeBoard({ round }: { round: PopupRound }) {
  // The count leaves out the page on screen: of 5 new pages the first shows 4 unread, and turning
  // to the second shows 3.
  const { title, pages, currentPage, unreadCount } = round;
  const { width, height } = useViewport();
  // Undefined once the board is closed, as closing empties the pages; the body is then left blank
  // while the popup goes away.
  const page = pages[currentPage];
  // Tells the round on each mount that the current page is on screen, which marks it as reviewed.
  // Turning pages does that by itself, so the effect doesn't depend on the page.
  useEffect(() => round.boardShows(), [round]);

  return (
    <View style={[styles.card, { width: width * 0.8, height: height * 0.8 }]}>
      <CardHead style={styles.head}>
        <Icon name="bell" color={tones.white} />
        <Txt size={18} tone="white" bold lines={1} role="heading" style={styles.title}>
          {title}
        </Txt>
        <Press label="关闭" style={styles.cross} onPress={round.closeBoard}>
          <Icon name="x" size={20} color={tones.white} />
        </Press>
      </CardHead>
      {unreadCount > 0 ? (
        <Press label={`${unreadCount}条未读`} style={styles.status} onPress={round.showUnread}>
          <Badge count={unreadCount} />
          <Txt size={13} tone="primary">
            未读
          </Txt>
        </Press>
      ) : (
        <View style={styles.status}>
          <Txt size={13} tone="muted">
            已读
          </Txt>
        </View>
      )}
      <View style={styles.page}>
        {page ? <Page key={currentPage} {...page} width={width * 0.8 - 2 * space.regular} /> : null}
      </View>
      <View style={styles.foot}>
        <TextButton text="上一页" disabled={currentPage === 0} onPress={() => round.turn(-1)} />
        <Txt tone="muted" figures>
          {currentPage + 1}/{pages.length}
        </Txt>
        <TextButton text="下一页" disabled={currentPage === pages.length - 1} onPress={() => round.turn(1)} />
      </View>
    </View>
  );
});

/**
 * Mounted under the page's place as key, so each turn starts a new one and nothing of the last
 * page's state carries over. The width is what the card leaves inside its padding: 0.8 of the
 * viewport less space.regular on both sides. Only text needs it. A format other than "text" is
 * drawn as a picture under its name.
 */
const Page = observer(function Page({ format, name, text, image, width }: PopupAdvert & { width: number }) {
  if (format === 'text') return <RichTextView title={name} sourceHtml={text} cWidth={width} />;
  return (
    <>
      <Txt size={16} bold lines={1} style={styles.caption}>
        {name}
      </Txt>
      <AutoHeightImageWithProgress imageUrl={sitePictureUri(image)} />
    </>
  );
});

/**
 * The head's side padding equals the cross's width, which keeps a long title from running under
 * it. The status row has the same height whether it shows a count or not, so the page doesn't move
 * when the last one is read.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: corners.card, backgroundColor: surfaces.card },
  head: { height: 80, flexDirection: 'row', gap: space.small, paddingHorizontal: TOUCH_TARGET },
  title: { flexShrink: 1 },
  cross: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  status: {
    height: 40,
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingHorizontal: space.regular,
  },
  page: { flex: 1, paddingHorizontal: space.regular, paddingBottom: space.small },
  caption: { marginBottom: space.small },
  foot: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.medium,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: surfaces.line,
  },
});
