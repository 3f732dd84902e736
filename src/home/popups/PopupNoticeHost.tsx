/*
 * Runs one greeting through the queue of home popups: first the windows one by one, then the
 * board. The round is prepared from what the phone remembers, and while it has anything left the
 * popup stays wanted.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn, type PopupAdvert } from '@/app/lib/records';
import { sitePictureUri } from '@/app/net/assets';
import { PopupImage, PopupText } from '@/ui/popups/popupParts';
import type { Advertisement } from './advertisement';
import { NoticeBoard } from './NoticeBoard';
import { PopupRound } from './popupRound';
import { useHomePopup } from './useHomePopup';

/** Shows the platform's windows and its board, when it is their turn among the popups. */
export const PopupNoticeHost = observer(function PopupNoticeHost({ advertisement }: { advertisement: Advertisement }) {
  // Made once per mount: a later advertisement in the props doesn't replace a round under way.
  const [round] = useState(() => new PopupRound(advertisement));
  // Until this is done the round is empty, so nothing queues too early.
  useEffect(() => void round.prepare(), [round]);
  useHomePopup(round.hasMore, {
    uniqKey: 'POPUPNOTICE',
    label: '公告',
    dim: 0.6,
    render: () => <Popups round={round} />,
  });
  return null;
});

const Popups = observer(function Popups({ round }: { round: PopupRound }) {
  const [window] = round.windows;
  // The count shrinks with each closed window, so three windows get the keys 3, 2 and 1 and each
  // is mounted afresh.
  if (window) return <PopupWindow key={round.windows.length} window={window} round={round} />;
  return round.hasMore ? <NoticeBoard round={round} /> : null;
});

const PopupWindow = observer(function PopupWindow({ window, round }: { window: PopupAdvert; round: PopupRound }) {
  const { format, name = '', text = '', image, url, showCheck } = window;
  const closing = {
    needOkBtn: isOn(showCheck),
    // Acknowledging stores the window's id, if it has one, before closing it; the other way of
    // closing stores nothing.
    okIKnowOnPress: () => round.acknowledge(window),
    closureBtnOnPress: () => round.closeWindow(window),
  };
  if (format === 'text') return <PopupText title={name} sourceHtml={text} {...closing} />;
  return (
    <View style={styles.picture}>
      <PopupImage imageUrl={sitePictureUri(image)} linkingUrl={url} {...closing} />
    </View>
  );
});

const styles = StyleSheet.create({
  picture: { width: '85%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
