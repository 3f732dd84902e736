import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { sports } from '@/sports/shared/sportsStore';
import { Press } from '@/ui/controls/Press';
import { useChosenInView } from '@/ui/controls/useChosenInView';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { deepGreen, midGrey } from './colours';

export const FILTER_BAR = 90;
const UNAVAILABLE = '#aaa';

interface BarProps {
  topData: { key: string; title: string }[];
  value: string;
  onChange: (key: string) => void;
  isTransparentBg?: boolean;
  /** The row under the pills. */
  children: ReactNode;
}

/** Pills on a white strip that rises from the green above it, and a row of filters. */
export function LeagueFilterBar({ topData, value, onChange, isTransparentBg, children }: BarProps) {
  const { strip, onTabLayout } = useChosenInView(value);
  return (
    <View style={[styles.bar, !isTransparentBg && styles.green]}>
      <View style={styles.strip}>
        <ScrollView {...strip} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pills}>
          {topData.map(({ key, title }) => (
            <Press
              key={key}
              chosen={key === value}
              style={[styles.pill, key === value && styles.green]}
              onLayout={onTabLayout(key)}
              onPress={() => onChange(key)}
            >
              <Txt size={13} figures tone={key === value ? 'white' : 'main'}>
                {title}
              </Txt>
            </Press>
          ))}
        </ScrollView>
      </View>
      <View style={styles.filters}>{children}</View>
    </View>
  );
}

interface ButtonProps {
  title: string;
  isSelected?: boolean;
  /** After the title. */
  icon?: IconName;
  /** Without it the button is grey. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function FilterBottomButton({ title, isSelected = false, icon, onPress, style = styles.wide }: ButtonProps) {
  const color = !onPress ? UNAVAILABLE : isSelected ? deepGreen : tones.main;
  return (
    <Press
      chosen={isSelected}
      disabled={!onPress}
      disabledStyle={null}
      style={[styles.button, style]}
      onPress={onPress}
    >
      <Txt bold={isSelected} lines={1} style={{ color }}>
        {title}
      </Txt>
      {icon ? <Icon name={icon} size={14} color={color} /> : null}
    </Press>
  );
}

export function FilterIcon({ icon, label, onPress }: { icon: IconName; label: string; onPress?: () => void }) {
  return (
    <Press label={label} disabled={!onPress} style={[styles.button, styles.icon]} onPress={onPress}>
      <Icon name={icon} size={20} color={tones.main} />
    </Press>
  );
}

/** Folds or opens every card of the section. */
export const CollapseAllButton = observer(function CollapseAllButton() {
  const isCollapsed = sports.needCollepseAllMatch;
  return (
    <FilterIcon
      icon={isCollapsed ? 'chevrons-down' : 'chevrons-up'}
      label={isCollapsed ? '展开全部' : '收起全部'}
      onPress={() => sports.collepseAllMatch(!isCollapsed)}
    />
  );
});

export const FilterDivider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  bar: { height: FILTER_BAR },
  green: { backgroundColor: deepGreen },
  strip: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: surfaces.card,
  },
  pills: { alignItems: 'center', gap: space.small, paddingTop: 4, paddingHorizontal: space.regular },
  pill: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: space.regular,
    borderRadius: 15,
    backgroundColor: midGrey,
  },
  filters: {
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.tiny,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
  button: { height: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 2 },
  wide: { flex: 1 },
  icon: { width: TOUCH_TARGET },
  divider: { width: StyleSheet.hairlineWidth, height: 18, backgroundColor: surfaces.fieldLine },
});
