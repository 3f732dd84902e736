import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/app/navigation/navigation';
import { CheckBox } from '@/ui/controls/choices';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { LeagueAccordion } from './LeagueAccordion';
import type { LeagueChoice, LeagueOption } from './leagueChoice';

const checkboxList = [
  { key: 'all', text: '全部' },
  { key: 'hot', text: '热门赛事' },
  { key: 'other', text: '其它' },
] as const;

interface Props {
  choice: LeagueChoice;
  /** Gets the ids with "," between them, empty for all. The screen closes afterwards. */
  onConfirm: (matches: string) => void;
  /** Of header, ticks and "确定". */
  color?: string;
}

/** "选择联赛": the whole screen on which leagues are ticked. Nothing counts before "确定". */
export const LeaguePicker = observer(function LeaguePicker({ choice, onConfirm, color = tones.primary }: Props) {
  useEffect(() => void choice.fetchData(), [choice]);

  const confirm = () => {
    onConfirm(choice.matches);
    goBack();
  };
  const buttons = (
    <View style={styles.buttons}>
      <Press feedback="tint" style={styles.button} onPress={goBack}>
        <Txt size={16}>取消</Txt>
      </Press>
      <Press style={[styles.button, { backgroundColor: color }]} onPress={confirm}>
        <Txt size={16} tone="white">
          确定
        </Txt>
      </Press>
    </View>
  );

  return (
    <Screen
      header={<PageHeader headerTitle="选择联赛" backgroundColor={color} />}
      state={choice.state === 'success' ? undefined : choice.state}
      onRetry={choice.fetchData}
      footer={choice.state === 'success' && choice.activeId.length > 0 ? buttons : null}
    >
      <View style={styles.groups}>
        {checkboxList.map(({ key, text }) => (
          <CheckBox
            key={key}
            text={text}
            color={color}
            checked={choice.isGroup(key)}
            disabled={key !== 'all' && choice.idsOf(key).length === 0}
            onChange={(isTicked) => choice.selectCheckbox(key, isTicked)}
          />
        ))}
      </View>
      <Leagues title="热门赛事" icon="flame" leagues={choice.hot} choice={choice} color={color} />
      <Leagues title="其它" icon="circle-ellipsis" leagues={choice.others} choice={choice} color={color} />
    </Screen>
  );
});

interface LeaguesProps {
  title: string;
  icon: IconName;
  leagues: LeagueOption[];
  color: string;
  choice: LeagueChoice;
}

const Leagues = observer(function Leagues({ title, icon, leagues, choice, color }: LeaguesProps) {
  return (
    <LeagueAccordion title={title} icon={<Icon name={icon} size={16} color="#FF5050" />}>
      {leagues.map(({ id, name, eventNum }) => (
        <View key={id} style={styles.row}>
          <View style={styles.name}>
            <CheckBox
              text={name}
              color={color}
              label={name ?? String(id)}
              checked={choice.activeId.includes(id)}
              onChange={(isTicked) => choice.togglerSelectItem(id, isTicked)}
            />
          </View>
          <Txt tone="muted" figures>
            {eventNum}
          </Txt>
        </View>
      ))}
      {leagues.length === 0 ? (
        <View style={[styles.row, styles.none]}>
          <Txt tone="muted">暂无数据</Txt>
        </View>
      ) : null}
    </LeagueAccordion>
  );
});

const styles = StyleSheet.create({
  groups: {
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginVertical: space.small,
    backgroundColor: surfaces.card,
  },
  row: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.regular,
    paddingVertical: space.tiny,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  name: { flex: 1 },
  none: { justifyContent: 'center' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
