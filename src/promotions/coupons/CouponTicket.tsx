import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Coupon } from '@/app/lib/records';
import { Line, Svg } from '@/platform/svg';
import { useViewport } from '@/platform/viewport';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { type CouponGift, purposeName, terminalName, thresholdText } from './couponTerms';

interface Props {
  coupon: CouponGift & Partial<Coupon>;
  /** It can't be used: not here, or not any more. */
  grey?: boolean;
  /** Value, name and threshold alone, for a box that brings it as a gift. */
  brief?: boolean;
  /** Behind the labels of its terms. */
  colon?: string;
  /** In place of the end of validity as the server writes it. */
  validTime?: string;
  /** At the right end: a mark, an arrow, a stamp. */
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A coupon with its value on the stub. Whoever wants it pressed puts it into a `Press`. */
export function CouponTicket({ coupon, grey, brief, colon = '：', validTime, end, style }: Props) {
  const isNarrow = useViewport().width <= 320;
  const height = brief ? 70 : isNarrow ? 93 : 107;
  const width = brief ? 95 : isNarrow ? 90 : 115;
  const threshold = thresholdText(coupon);
  const value = `￥${coupon.amount ?? ''}`;
  const terms = brief
    ? [threshold]
    : [
        `适用平台${colon}${terminalName(coupon)}`,
        `使用节点${colon}${purposeName(coupon)}`,
        `有效期至${colon}${validTime ?? coupon.validTime ?? ''}`,
      ];

  return (
    <View style={[styles.ticket, brief && styles.tinted, { minHeight: height }, style]}>
      <View style={[styles.stub, grey && styles.grey, { width }]}>
        <Txt size={(isNarrow && !brief) || value.length > 7 ? 14 : 20} bold tone="white" figures center>
          {value}
        </Txt>
        {brief ? null : (
          <Txt size={isNarrow || threshold.length > 8 ? 12 : 14} tone="white" center>
            {threshold}
          </Txt>
        )}
      </View>
      <Svg width={5} height={height}>
        <Line x1={4} y1={2} x2={4} y2={height} stroke={surfaces.arrow} strokeDasharray="3 5" />
      </Svg>
      <View style={styles.terms}>
        <Txt size={15} bold={!brief} tone={grey ? 'muted' : 'main'} lines={1} style={end ? styles.besideEnd : null}>
          {coupon.name}
        </Txt>
        {terms.map((line) => (
          <Txt key={line} size={isNarrow || brief ? 12 : 13} tone="muted">
            {line}
          </Txt>
        ))}
      </View>
      {end ? <View style={styles.end}>{end}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ticket: { flexDirection: 'row', overflow: 'hidden', borderRadius: corners.field, backgroundColor: surfaces.card },
  tinted: { backgroundColor: surfaces.iconTint },
  stub: { alignItems: 'center', justifyContent: 'center', gap: 3, padding: 3, backgroundColor: tones.primary },
  grey: { backgroundColor: tones.quiet },
  terms: { flex: 1, justifyContent: 'center', gap: 2, paddingVertical: space.tiny, paddingLeft: space.small },
  besideEnd: { marginRight: 48 },
  // Over the short lines in the middle: the date below needs the whole width.
  end: { position: 'absolute', top: 0, bottom: 0, right: space.small, justifyContent: 'center' },
});
