/*
 * Runs a two-step guide over the member centre and renders nothing itself: its effect waits for a
 * quiet moment, scrolls, measures two rows and opens a dialog over them. The dialog draws its own
 * copy of each row at the measured height, under a hint. When it closes, the page scrolls back to
 * the top and the store is told that the guide is over. Unmounting ends all of this at whatever
 * point it has reached.
 */
import { when } from 'mobx';
import { type RefObject, useEffect, useState } from 'react';
import { type LayoutRectangle, type ScrollView, StyleSheet, View } from 'react-native';
import { accountStores } from '@/account/stores';
import { useStores } from '@/app/lib/stores';
import { nextFrame } from '@/app/lib/wait';
import { viewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { closeDialog, dialogStack, openDialog } from '@/ui/dialogs/dialogStack';
import { Row } from '@/ui/lists/Row';
import { Icon } from '@/ui/pictures/Icon';
import { measure } from '@/ui/popups/measure';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

/**
 * Points at the view around a row, not at the row itself; it is null until that view is mounted.
 */
export type RowAnchor = RefObject<View | null>;

interface Props {
  scroll: RefObject<ScrollView | null>;
  checkInRow: RowAnchor;
  couponRow: RowAnchor;
}

/** Shows newcomers where the daily gift and their coupons are, half a second after they arrive. */
export function MemberGuideOverlay({ scroll, checkInRow, couponRow }: Props) {
  const { member } = useStores(accountStores);

  useEffect(() => {
    // Belongs to one run of the effect. Clearing the timer can't stop a `guide` that has already
    // started, so this is checked again after the waits.
    let isHere = true;
    async function guide(): Promise<void> {
      // It would write over a question that is open, such as the one for a trusted device.
      await when(() => !dialogStack.top);
      if (!isHere) return;
      await bringIntoView(scroll, couponRow);
      // Both rows are measured after the scrolling, at the same position of the page. The order
      // must be that of `steps`, as `Guide` reads both lists by one index.
      const frames = [await measure(checkInRow), await measure(couponRow)];
      if (!isHere) return;
      // Measuring takes frames, and the question may have come meanwhile.
      if (dialogStack.top) return guide();
      // Nothing is awaited between the last look at `dialogStack.top` and this call, so no other
      // dialog can come in between.
      await openDialog<void>({
        slot: 'popup',
        label: '新手指引',
        dim: 0.6,
        otherwise: undefined,
        onTapOutside: 'close',
        render: (close) => <Guide frames={frames} onClose={close} />,
      });
      scroll.current?.scrollTo({ y: 0 });
      // Not reached by somebody who leaves in the middle: the cleanup sets `isHere` to false
      // before it closes the dialog.
      if (isHere) member.closeGuideline();
    }
    const timer = setTimeout(guide, 500);
    return () => {
      isHere = false;
      clearTimeout(timer);
      closeDialog('popup');
    };
  }, [member, scroll, checkInRow, couponRow]);
  return null;
}

/** On a low phone the rows lie below the tab bar. */
async function bringIntoView(scroll: RefObject<ScrollView | null>, row: RowAnchor) {
  // Without animation, because the row is measured next and has to be at its final place by then.
  scroll.current?.scrollTo({ y: 0, animated: false });
  const { y, height } = await measure(row);
  // What lies below the free part of the window. With a height of 640, a row at 560 that is 50
  // high gives 560 + 50 + 90 - 640 = 60; scrolled by that, it ends at 550, right above the 90 kept
  // free.
  const hidden = y + height + TAB_BAR - viewport().height;
  if (hidden > 0) scroll.current?.scrollTo({ y: hidden, animated: false });
  await nextFrame();
}

const TAB_BAR = 90;

/**
 * These rows stand in for those of `MemberMenu`, so icon and title have to match the ones there.
 */
const steps = [
  {
    hint: '每日签到，领取优惠券',
    row: (
      <Row
        icon="calendar-check"
        title="每日签到"
        value={<Icon name="gift" size={20} color={tones.primary} />}
        line={false}
      />
    ),
  },
  { hint: '您的优惠券都在这里', row: <Row icon="ticket-percent" title="我的优惠券" line={false} /> },
];

/** A tap anywhere goes on; the row that is meant lies uncovered. */
function Guide({ frames, onClose }: { frames: LayoutRectangle[]; onClose: () => unknown }) {
  const [step, setStep] = useState(0);
  const frame = frames[step];
  const shown = steps[step];
  if (!frame || !shown) return null;
  // With two steps the first tap moves from 0 to 1 and the second one closes.
  const goOn = () => (step + 1 < steps.length ? setStep(step + 1) : onClose());
  return (
    <Press label={`${shown.hint}，我知道了`} feedback="none" style={StyleSheet.absoluteFill} onPress={goOn}>
      <View style={[styles.hint, { height: frame.y }]}>
        <View style={styles.button}>
          <Txt tone="white">我知道了</Txt>
        </View>
        <Txt size={20} tone="white">
          {shown.hint}
        </Txt>
        <Icon name="chevron-down" size={30} color={tones.white} />
      </View>
      {shown.row}
    </Press>
  );
}

const styles = StyleSheet.create({
  hint: { justifyContent: 'flex-end', alignItems: 'center', gap: space.small, paddingBottom: space.tiny },
  button: {
    width: 120,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: tones.white,
    borderRadius: 17,
    backgroundColor: tones.main,
  },
});
