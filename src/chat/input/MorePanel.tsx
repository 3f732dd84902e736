import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';

export const CHAT_PANEL_CODES = {
  CAMERA: 'CAMERA',
  SHAREPHOTO: 'SHARE_PHOTO',
  SHAREORDER: 'SHARE_ORDER',
  REDPACKET: 'RED_PACKET',
  EMOJI: 'EMOJI',
  MORE: 'MORE',
  BETTING: 'BETTING',
  RECHARGE: 'RECHARGE',
  WITHDRAW: 'WITHDRAW',
} as const;

const BUTTONS = [
  { text: '拍照', code: CHAT_PANEL_CODES.CAMERA, icon: 'camera' },
  { text: '图片', code: CHAT_PANEL_CODES.SHAREPHOTO, icon: 'image' },
  { text: '分享注单', code: CHAT_PANEL_CODES.SHAREORDER, icon: 'receipt-text' },
  { text: '红包', code: CHAT_PANEL_CODES.REDPACKET, icon: 'red-envelope' },
  { text: '下注', code: CHAT_PANEL_CODES.BETTING, icon: 'balls' },
  { text: '充值', code: CHAT_PANEL_CODES.RECHARGE, icon: 'wallet' },
  { text: '提现', code: CHAT_PANEL_CODES.WITHDRAW, icon: 'hand-coins' },
] as const satisfies { text: string; code: string; icon: IconName }[];

export type MoreCode = (typeof BUTTONS)[number]['code'];

/** What can be done from a room besides writing. */
export function MorePanel({ eventsHandler }: { eventsHandler: (code: MoreCode) => unknown }) {
  return (
    <View style={styles.grid}>
      {BUTTONS.map(({ text, code, icon }) => (
        <Press key={code} label={text} style={styles.cell} onPress={() => eventsHandler(code)}>
          <View style={styles.box}>
            <Icon name={icon} size={26} color={tones.muted} />
          </View>
          <Txt size={12} tone="muted">
            {text}
          </Txt>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: space.small },
  cell: { width: '25%', height: 90, alignItems: 'center', justifyContent: 'center', gap: space.tiny },
  box: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.card,
  },
});
