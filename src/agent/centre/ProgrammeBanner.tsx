/*
 * Shows a pitch with the programme's totals, a round button that sends an application, and a link
 * to the page about the programme. Mounting asks agentCenter for the totals, and the sentence
 * stays blank until both figures are there. A press runs apply, which turns a guest away before a
 * request is made and afterwards tells how it went. As a MobX observer the banner redraws when the
 * stores it reads change, which is how the totals, the spinner and the link appear.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { Press } from '@/ui/controls/Press';
import { showAlert } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { Icon } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { agentStores } from '../stores';

/** For whoever is no agent: what the programme is, and the way to apply. */
export const ProgrammeBanner = observer(function ProgrammeBanner() {
  const { auth, agentCenter, AboutAgent } = useStores(agentStores);
  const { agentTotal, agentWage } = agentCenter.wageTotal;
  const { title } = AboutAgent.program;

  // The void makes the effect return undefined. React would take a returned promise for a cleanup
  // function.
  useEffect(() => void agentCenter.getAgentOrWageTotal(), [agentCenter]);

  async function apply() {
    if (!auth.isLogin) return showToast('请先登录后进行代理申请');
    const result = await agentCenter.applyAgent();
    // A failed application ends here, so the message of success below needs an ok result.
    if (!result.ok) return tellFailedChange(result);
    const message = '申请成功，请保持联系方式畅通，工作人员会第一时间联系你';
    await showAlert({ title: '', message, buttons: [{ text: '确定' }] });
  }

  return (
    <View style={styles.banner}>
      <Rings x="50%" y={100} count={3} />
      <View style={styles.picture}>
        <Icon name="users-round" size={80} line={2.5} color={tones.white} />
      </View>
      <Txt size={16} tone="white" center style={styles.sentence}>
        {agentTotal === undefined || agentWage === undefined
          ? ''
          : `目前已有${agentTotal}人成为代理，每天赚取约${agentWage}财富`}
      </Txt>
      <Press label="立即申请" style={styles.apply} onPress={apply}>
        {auth.pendingAgent ? (
          <Spinner />
        ) : (
          <Txt size={16} tone="primary" bold center>
            {'立即\n申请'}
          </Txt>
        )}
      </Press>
      {title ? (
        <Press role="link" style={styles.link} onPress={() => navigate('AboutAgent')}>
          <Txt tone="white" lines={1} style={styles.underlined}>
            {title}
          </Txt>
        </Press>
      ) : null}
    </View>
  );
});

/**
 * The sentence keeps a minimum height, so the button does not jump when the text arrives. The
 * button is a circle because its radius, 37.5, is half of its 75 by 75 box.
 */
const styles = StyleSheet.create({
  banner: { minHeight: 400, alignItems: 'center', backgroundColor: tones.primary },
  picture: { height: 200, justifyContent: 'center' },
  sentence: { width: 230, minHeight: 44 },
  apply: {
    width: 75,
    height: 75,
    marginTop: space.medium,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 37.5,
    backgroundColor: surfaces.card,
  },
  link: { height: TOUCH_TARGET, maxWidth: '90%', marginTop: space.tiny, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
