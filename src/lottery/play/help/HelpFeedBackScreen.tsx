import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { isOn, type Switch } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { Row } from '@/ui/lists/Row';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

const lottery = { label: '数字彩', row: '玩法规则', page: 'DigitalPlayRule' } as const;
const sports = { label: '体彩', row: '玩法规则', page: 'SportPlayRule' } as const;
const feedback = { label: '反馈', row: '用户反馈', page: 'UserFeedback' } as const;

/** The way to the rules, what the player likes most first, and to somebody who listens. */
export const HelpFeedBackScreen = observer(function HelpFeedBackScreen() {
  const { auth, settings } = useStores();
  const { title } = useParams('HelpFeedBack');
  useEffect(() => void auth.getSiteConfig(), [auth]);

  const guestsMayWrite = isOn((auth.siteConfig.guestFeedbackSwitch as Switch | undefined) ?? 1);
  const mayWrite = auth.isLogin && (!auth.isGuest || guestsMayWrite);
  const rules = settings.preference === 'sports' ? [sports, lottery] : [lottery, sports];
  return (
    <Screen title={title}>
      {[...rules, ...(mayWrite ? [feedback] : [])].map(({ label, row, page }) => (
        <Section key={page} label={label} row={row} onPress={() => navigate(page)} />
      ))}
    </Screen>
  );
});

const Section = ({ label, row, onPress }: { label: string; row: string; onPress: () => void }) => (
  <>
    <Txt size={13} tone="muted" style={styles.label}>
      {label}
    </Txt>
    <Row title={row} line={false} onPress={onPress} />
  </>
);

const styles = StyleSheet.create({
  label: { marginTop: space.regular, marginBottom: space.small, marginHorizontal: space.regular },
});
