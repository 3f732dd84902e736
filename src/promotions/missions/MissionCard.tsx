import { StyleSheet, View } from 'react-native';
import { MY_MISSION } from '@/app/lib/appConstants';
import { decimal, formatMoney } from '@/app/lib/money';
import { timeText } from '@/app/lib/timeText';
import { LinearRadiusButton } from '@/ui/controls/PrimaryButton';
import { Fold } from '@/ui/lists/Fold';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { Colors } from '@/ui/tokens/palette';
import { ProgressBar } from '../shared/ProgressBar';
import type { MissionEntry } from './myMissionStore';

const { MISSION_STATUS, MISSION_PERIOD, MISSION_PERIOD_NAME_MAPPING, MISSION_TYPE } = MY_MISSION;

const ICONS: Record<number, IconName> = {
  [MISSION_TYPE.RECHARGE]: 'wallet',
  [MISSION_TYPE.LOSS]: 'hand-coins',
  [MISSION_TYPE.PROMOTE]: 'users-round',
  [MISSION_TYPE.PROFIT]: 'trending-up',
};

const BUTTON_TEXTS: Record<number, string> = {
  [MISSION_STATUS.IN_PROCESSING]: '进行中',
  [MISSION_STATUS.AVAILABLE]: '可領取',
  [MISSION_STATUS.RECEIVED]: '已領取',
};

/** With the decimals that it has: 8.5 is paid as 8.5. */
export function rewardText({ commission }: Pick<MissionEntry, 'commission'>): string {
  const [, decimals = ''] = decimal(commission).toFixed().split('.');
  return formatMoney(commission, decimals.length);
}

interface Props {
  item: MissionEntry;
  isOpen: boolean;
  /** Its own claim is under way, or any. */
  isClaiming: boolean;
  isBusy: boolean;
  onPress: () => void;
  onToggleContent: (open: boolean) => void;
}

export function MissionCard({ item, isOpen, isClaiming, isBusy, onPress, onToggleContent }: Props) {
  const { status = 0, accumulation = 0, goal = 0, periodType = -1, mgType = 0 } = item;
  const period = MISSION_PERIOD_NAME_MAPPING[periodType];
  const icon = (
    <View style={[styles.picture, styles.tinted]}>
      <Icon name={ICONS[mgType] ?? 'list-checks'} size={30} color={tones.primary} />
    </View>
  );
  return (
    <View role="article" aria-label={item.misName} style={styles.card}>
      <View style={styles.head}>
        <CachedCdnImage source={{ uri: item.imgUrl }} style={styles.picture} fallback={icon} />
        <View style={styles.texts}>
          <View style={styles.line}>
            {period ? <Tag text={period.trim()} style={styles.tag} /> : null}
            <Txt size={16} bold lines={1} style={styles.shrinks}>
              {item.misName}
            </Txt>
          </View>
          <View style={styles.line}>
            <Icon name="circle-dollar-sign" size={15} color={Colors.mango} />
            <Txt size={15} bold figures style={styles.reward}>
              {rewardText(item)}元
            </Txt>
            <LinearRadiusButton
              text={BUTTON_TEXTS[status]}
              disabled={status !== MISSION_STATUS.AVAILABLE || (isBusy && !isClaiming)}
              loading={isClaiming}
              btnStyle={styles.buttonFrame}
              style={styles.button}
              textStyle={styles.buttonText}
              onPress={onPress}
            />
          </View>
        </View>
      </View>
      <ProgressBar
        name="任务进度"
        percent={(Number(accumulation) * 100) / Number(goal)}
        color={tones.primary}
        label={` ${accumulation} / ${goal} `}
        style={[styles.track, status === MISSION_STATUS.RECEIVED && styles.dimmed]}
      />
      <Fold title="任务说明" open={isOpen} onChange={onToggleContent} headStyle={styles.foldHead}>
        <Description item={item} />
      </Fold>
    </View>
  );
}

const timeOrDash = (time?: string) => timeText(time) || '-';

function Description({ item }: { item: MissionEntry }) {
  const span = (from?: string, to?: string) =>
    item.periodType === MISSION_PERIOD.UNLIMIT_TASK ? '不限时' : `${timeOrDash(from)} ~ ${timeOrDash(to)}`;
  const claiming = {
    '达成时间:': timeOrDash(item.receivableTime),
    '可领时间:': span(item.canReceiveStartTime, item.canReceiveEndTime),
  };
  const lines = {
    '任务简介:': item.synopsis,
    '有效期间:': span(item.startTime, item.endTime),
    ...(item.status === MISSION_STATUS.AVAILABLE ? claiming : undefined),
    '任务详情:': item.description,
  };
  return (
    <View style={styles.description}>
      {Object.entries(lines).map(([label, text]) => (
        <View key={label} style={styles.term}>
          <Txt size={13} tone="muted">
            {label}
          </Txt>
          <Txt size={13} style={styles.fill}>
            {text}
          </Txt>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginVertical: space.tiny,
    marginHorizontal: space.small,
    overflow: 'hidden',
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  head: { flexDirection: 'row', gap: space.small, padding: space.small },
  picture: { width: 60, height: 60, borderRadius: corners.field },
  tinted: { alignItems: 'center', justifyContent: 'center', backgroundColor: surfaces.iconTint },
  texts: { flex: 1, justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  tag: { alignSelf: 'center' },
  shrinks: { flexShrink: 1 },
  fill: { flex: 1 },
  reward: { flex: 1, color: Colors.mango },
  buttonFrame: { width: 76, paddingHorizontal: 0 },
  button: { height: 28.5 },
  buttonText: { fontSize: 14, fontWeight: '600' },
  dimmed: { opacity: 0.6 },
  track: { height: 15, margin: space.small, marginTop: 0, backgroundColor: Colors.lineProgressBar },
  foldHead: { paddingHorizontal: space.small, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surfaces.line },
  description: { gap: space.tiny, padding: space.small },
  term: { flexDirection: 'row', gap: space.tiny },
});
