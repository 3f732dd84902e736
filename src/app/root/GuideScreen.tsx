import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { resetNavigationTo } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { Gradient } from '@/ui/pictures/Gradient';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, surfaces } from '@/ui/tokens/look';

const choices: { preference: 'digital' | 'sports'; name: string; hint: string; icon: IconName; color: string }[] = [
  { preference: 'digital', name: '数字彩票', hint: '适合喜爱数字彩票的用户', icon: 'balls', color: '#cc0000' },
  { preference: 'sports', name: '体育彩票', hint: '适合喜爱体育彩票的用户', icon: 'football', color: '#17a84b' },
];

/** Asks a newcomer what he plays most. */
export const GuideScreen = observer(function GuideScreen() {
  const { auth, settings } = useStores();
  function choose(preference: 'digital' | 'sports') {
    settings.selectPreferenceHandler(preference);
    resetNavigationTo('Main');
  }
  return (
    <View style={styles.screen}>
      <StatusBar hidden />
      <Gradient from="#c80000" to="#ee6200" />
      <Txt size={24} tone="white" bold center>
        欢迎来到{auth.siteConfig.appName}
      </Txt>
      {choices.map(({ preference, name, hint, icon, color }) => (
        <Press key={preference} label={name} style={styles.card} onPress={() => choose(preference)}>
          <Icon name={icon} size={64} color={color} />
          <Txt size={18}>
            我常玩
            <Mark bold style={{ color }}>
              {name}
            </Mark>
          </Txt>
          <Txt size={13} tone="muted">
            {hint}
          </Txt>
        </Press>
      ))}
      <Press style={styles.skip} onPress={() => resetNavigationTo('Main')}>
        <Txt size={16} tone="white">
          跳过
        </Txt>
      </Press>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 30 },
  card: {
    width: 260,
    alignItems: 'center',
    gap: 5,
    padding: 20,
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  skip: {
    width: 140,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#fff',
    borderRadius: corners.field,
  },
});
