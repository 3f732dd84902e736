/*
 * Draws one tile with a gift's title, its sum and a button whose look follows the claim status. It
 * holds no state: status, loading and the press handler come from the caller, and the tile is
 * sized from the viewport.
 */
import { StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Gradient } from '@/ui/pictures/Gradient';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces, tones } from '@/ui/tokens/look';

interface Props {
  cashTitle?: string;
  cashNum?: string | number;
  /** 1 claimed, 0 to be claimed, anything else out of reach. */
  receiveStatus?: number;
  isLoading?: boolean;
  buttonOnPress?: () => unknown;
}

/**
 * Shared by the claimed and the out-of-reach button, which differ in their words and text colour.
 */
const quiet = '#c8c8c8';

/** A gift of money; three of them stand side by side. No screen has one today. */
export function GetCashGiftChunk({
  cashTitle = '',
  cashNum = '-',
  receiveStatus = 2,
  isLoading,
  buttonOnPress,
}: Props) {
  // A third of the viewport, less the 8 of margin on either side. At 390 that is 130: a tile 114
  // wide plus 16 of margin, so three fill the row exactly.
  const width = useViewport().width / 3;
  // Picks words and colours, nothing more; what a press does is up to buttonOnPress. A missing
  // status becomes 2 and so falls to the last case.
  const button =
    receiveStatus === 1
      ? { text: '已领取', background: quiet, color: tones.white }
      : receiveStatus === 0
        ? { text: '可领取', background: tones.primary, color: tones.white }
        : { text: '不可领取', background: quiet, color: tones.main };
  return (
    <View style={[styles.tile, { width: width - 16, minHeight: width }]}>
      <View style={styles.head}>
        <Gradient from="#ffc33c" to="#ffdc5a" />
        <Txt bold lines={1} style={styles.title}>
          {cashTitle}礼金
        </Txt>
      </View>
      <Txt lines={1}>
        <Txt size={30} tone="primary" figures>
          {cashNum}
        </Txt>
        元
      </Txt>
      <Press
        label={button.text}
        style={[styles.button, { backgroundColor: button.background }]}
        onPress={buttonOnPress}
      >
        {isLoading ? <Spinner size={16} tone="white" /> : <Txt style={{ color: button.color }}>{button.text}</Txt>}
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    margin: 8,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  head: { alignSelf: 'stretch', height: 30, alignItems: 'center', justifyContent: 'center' },
  title: { color: tones.notice },
  button: {
    alignSelf: 'stretch',
    height: 28,
    marginHorizontal: 12,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
});
