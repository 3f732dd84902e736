import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { navigate } from '@/app/navigation/navigation';
import { tellRefusal } from '@/app/session/tellRefusal';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { botLabel, shownName } from '../names';
import { chatStores } from '../stores';
import { GOLD } from './EnvelopeBubble';
import { envelopeGrabs } from './envelopes';

const WIDTH = 270;
const FLAP = 160;
const SEAL = 76;

/** An envelope before and after the viewer has taken his share. */
export const OpenEnvelopeModal = observer(function OpenEnvelopeModal({ id, close }: { id: number; close: () => void }) {
  const { walletStatus, isAdmin, bots, hallId, getEnvelope } = useStores(chatStores).InteractiveMsg;
  const { status, amount, message, userName, nickname, userPic } = walletStatus;
  const isOpened = Boolean(status);

  const [grab, isGrabbing] = usePending(async () => {
    const result = await getEnvelope(id, hallId);
    if (result.status !== 'failed') return;
    tellRefusal(result);
    close();
  });
  const isBusy = isGrabbing || envelopeGrabs.isOut;
  const showShares = () => {
    close();
    navigate('WalletRecord', { id, amount, userName, nickname, userPic });
  };

  return (
    <View style={styles.envelope}>
      <View style={[styles.flap, isOpened && styles.lifted]} />
      <View style={styles.head}>
        <Txt size={18} bold center lines={1} style={styles.gold}>
          {nickname || shownName(userName, isAdmin)}
          {botLabel(bots, userName)}
        </Txt>
        <Txt center style={styles.gold}>
          给您发了一个红包
        </Txt>
      </View>
      <View style={styles.middle}>
        {!isOpened ? (
          <>
            <Press label="拆红包" busy={isBusy} style={styles.seal} onPress={grab}>
              {isBusy ? (
                <Spinner size={28} />
              ) : (
                <Txt size={30} tone="notice" bold>
                  开
                </Txt>
              )}
            </Press>
            <Txt size={18} center lines={2} style={styles.gold}>
              {message}
            </Txt>
          </>
        ) : (
          <Txt size={status === 2 ? 30 : 20} bold figures center style={[styles.gold, styles.result]}>
            {status === 2 ? fixed(amount) : '手慢了，红包派完了'}
            {status === 2 ? <Mark size={15}>元</Mark> : null}
          </Txt>
        )}
      </View>
      <Press style={styles.shares} onPress={showShares}>
        <Txt style={styles.gold}>{'看看大家的手气>'}</Txt>
      </Press>
      <Press label="关闭" style={styles.cross} onPress={() => close()}>
        <Icon name="x" size={20} color={GOLD} />
      </Press>
    </View>
  );
});

const styles = StyleSheet.create({
  envelope: {
    width: WIDTH,
    height: 360,
    overflow: 'hidden',
    borderRadius: corners.card,
    backgroundColor: tones.primary,
  },
  flap: {
    position: 'absolute',
    left: -WIDTH / 2,
    top: FLAP - 2 * WIDTH,
    width: 2 * WIDTH,
    height: 2 * WIDTH,
    borderRadius: WIDTH,
    backgroundColor: '#dd2c1f',
  },
  lifted: { transform: [{ translateY: -35 }] },
  head: { height: FLAP - SEAL / 2, justifyContent: 'center', gap: space.tiny, paddingHorizontal: TOUCH_TARGET },
  middle: { flex: 1, alignItems: 'center', gap: space.medium, paddingHorizontal: space.medium },
  seal: {
    width: SEAL,
    height: SEAL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SEAL / 2,
    backgroundColor: GOLD,
  },
  gold: { color: GOLD },
  result: { marginTop: 70 },
  shares: { height: 54, alignItems: 'center', justifyContent: 'center' },
  cross: {
    position: 'absolute',
    right: 0,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
