/*
 * Lays a copy of the chat hall's entry over the real one, with an arrow and a hint below it. The
 * outer component only asks for a turn among the home popups and draws nothing in place; Guide is
 * what the popup shows. Guide first scrolls the home tab to its top, then measures the entry and
 * places itself there. Closing stores a mark on the phone before it tells the parent.
 */
import { observer } from 'mobx-react-lite';
import { type RefObject, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { nextFrame } from '@/app/lib/wait';
import { FOREVER } from '@/app/net/cachePolicies';
import { setStorageItem } from '@/app/net/storage';
import { hallNameOf } from '@/app/session/siteConfig';
import { Path, Svg } from '@/platform/svg';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Disc } from '@/ui/pictures/Disc';
import { measure } from '@/ui/popups/measure';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { HALL_GUIDE_MARK } from './advertisement';
import { useHomePopup } from './useHomePopup';

interface Props {
  /**
   * The home tab's scroll view, brought to its top before anything is measured.
   */
  scroll: RefObject<ScrollView | null>;
  hallEntry: RefObject<View | null>;
  closeModal: () => void;
}

/** Points a player at the entry of the chat hall, once. */
export const HallGuideModal = observer(function HallGuideModal({ closeModal, ...anchors }: Props) {
  const { isLogin, siteConfig } = useStores().auth;
  const name = hallNameOf(siteConfig);

  // The mark is written but not read here, so the parent decides by it whether to mount this at
  // all. The write isn't awaited: the guide closes at once.
  function close() {
    void setStorageItem(HALL_GUIDE_MARK, 'gudeStore', FOREVER);
    closeModal();
  }

  // Number() lets the status come as 1 or "1". If the user logs out meanwhile, the popup is no
  // longer wanted and goes without leaving the mark.
  useHomePopup(isLogin && Number(siteConfig.interactivehallStatus) === 1, {
    uniqKey: 'HALLGUIDE',
    label: '新手指引',
    dim: 0.4,
    render: () => <Guide {...anchors} name={name} closeModal={close} />,
  });
  return null;
});

function Guide({ scroll, hallEntry, name, closeModal }: Props & { name: string }) {
  // The circle's diameter: a quarter of the viewport and 10 more, so 100 at a width of 360.
  const side = useViewport().width / 4 + 10;
  const layer = useRef<View>(null);
  // Undefined until the entry has been measured; the guide is laid out but transparent until then,
  // so it isn't seen jumping into place.
  const [corner, setCorner] = useState<{ left: number; top: number }>();

  // Runs on each layout of the layer, so a change of its size places the guide anew. The scroll
  // isn't animated and a frame is awaited, or the entry would be measured where it was before.
  async function findEntry() {
    scroll.current?.scrollTo({ y: 0, animated: false });
    await nextFrame();
    // In a wide browser window the client doesn't begin at its edge.
    const [own, entry] = await Promise.all([measure(layer), measure(hallEntry)]);
    // Centres the circle on the entry, in the layer's own coordinates. With a side of 100, a layer
    // at x 0 and an entry at x 270 that is 90 wide, left is 270 + (90 - 100) / 2 = 265. Neither
    // value goes below 0.
    setCorner({
      left: Math.max(0, entry.x - own.x + (entry.width - side) / 2),
      top: Math.max(0, entry.y - own.y + (entry.height - side) / 2),
    });
  }

  return (
    <View ref={layer} collapsable={false} style={StyleSheet.absoluteFill} onLayout={findEntry}>
      <View style={[styles.guide, corner ?? styles.unplaced]}>
        <View style={[styles.circle, { width: side, height: side, borderRadius: side / 2 }]}>
          <Disc icon="messages-square" size={45} color={surfaces.iconTint} iconColor={tones.primary} />
          <Txt size={13} lines={1}>
            {name}
          </Txt>
        </View>
        <Press label="我知道了" style={styles.hint} onPress={closeModal}>
          <Svg width={side} height={50} viewBox="-20 0 40 50" fill="none" strokeWidth={1.75} strokeLinecap="round">
            <Path d="M0 44V10M-7 17l7-7 7 7" stroke={tones.white} strokeLinejoin="round" />
          </Svg>
          <View style={styles.card}>
            <Txt size={15} center>
              {'在这里和大家\n聊天、分享注单'}
            </Txt>
            <Txt size={15} tone="primary" bold center>
              我知道了
            </Txt>
          </View>
        </Press>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  guide: { position: 'absolute' },
  unplaced: { opacity: 0 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  hint: { width: 160 },
  card: { gap: space.regular, padding: space.medium, borderRadius: corners.card, backgroundColor: surfaces.card },
});
