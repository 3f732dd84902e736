/*
 * Draws the icon and words that say how a bet ended. `StatusMark` only paints the `StatusLook` it
 * is given, so sports orders can bring one they made themselves, while `BetStatusMark` looks up
 * that of a lottery status first. Both kinds take their icons from `STATUS_ICONS`.
 */
import { StyleSheet, View } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { DigitalStatus } from '../records';

export interface StatusLook {
  icon: IconName;
  text: string;
  color: string;
}

export const STATUS_ICONS = { wait: 'clock', win: 'trophy', tie: 'equal', lose: 'circle-x', cancel: 'undo-2' } as const;

const LOTTERY_LOOKS = new Map<DigitalStatus | undefined, StatusLook>([
  ['wait', { icon: STATUS_ICONS.wait, text: '待开奖', color: '#323232' }],
  ['win', { icon: STATUS_ICONS.win, text: '中奖', color: '#f20f10' }],
  ['tie', { icon: STATUS_ICONS.tie, text: '和局', color: '#ff8800' }],
  ['lose', { icon: STATUS_ICONS.lose, text: '未中奖', color: '#989898' }],
  ['cancel', { icon: STATUS_ICONS.cancel, text: '已撤单', color: tones.muted }],
]);

/**
 * Gives undefined for a missing or unknown status, which `StatusMark` turns into no mark.
 */
export const lotteryLookOf = (status: DigitalStatus | undefined) => LOTTERY_LOOKS.get(status);

/** What became of a bet, at the right end of its row. */
export function StatusMark({ look, size = 15 }: { look: StatusLook | undefined; size?: number }) {
  if (!look) return null;
  return (
    <View style={styles.mark}>
      <Icon name={look.icon} size={size} color={look.color} />
      <Txt figures lines={1} style={{ color: look.color }}>
        {look.text}
      </Txt>
    </View>
  );
}

/** The same for a status in words, with the sum of a win. */
export function BetStatusMark({ status, bonus }: { status: DigitalStatus | undefined; bonus: Figure }) {
  const look = lotteryLookOf(status);
  // The look is copied before its text changes, since the one in the map is shared by all winning
  // rows. A `bonus` of 5 reads 中奖5元; the figure is shown as it comes, without rounding.
  return <StatusMark look={look && status === 'win' ? { ...look, text: `中奖${bonus}元` } : look} />;
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center', gap: space.tiny } });
