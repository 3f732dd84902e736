import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { usePending } from '@/app/lib/usePending';
import { navigate } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { contactService } from '@/app/session/contactService';
import { SignedIn } from '@/app/session/SignedIn';
import { tellUnknown } from '@/app/session/tellFailedChange';
import type { TrustedDevice } from '@/app/session/trustDevice';
import { TextButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { PasscodeSheet } from '@/ui/dialogs/PasscodeSheet';
import { showToast } from '@/ui/dialogs/toast';
import { Row } from '@/ui/lists/Row';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { Spinner } from '@/ui/screen/Spinner';
import { space } from '@/ui/tokens/look';
import { Lead } from '../shared/Form';

const TITLE = '信任装置';
const MOST_DEVICES = 3;

/** The devices that the user trusts. */
export function TrustDeviceScreen() {
  return (
    <SignedIn title={TITLE}>
      <Devices />
    </SignedIn>
  );
}

const Devices = observer(function Devices() {
  const { trustDevice } = useStores();
  const devices = trustDevice.bindDevices;
  const { state, retry } = useLoad(trustDevice.getBindDevices);
  // He may have added one whose list didn't arrive.
  useReturn(() => void retry());
  const add = <PrimaryButton text="新增信任装置" onPress={() => navigate('AddTrustDevice')} />;

  return (
    <Screen title={TITLE} state={devices.length === 0 ? state : undefined} onRetry={retry}>
      <Lead>{`信任装置设置\n基于安全政策，请设置信任装置，最多设置${MOST_DEVICES}个`}</Lead>
      {devices.map((device) => (
        <DeviceRow key={device.bId} device={device} />
      ))}
      {state === 'failed' ? (
        <FailedView onRetry={retry} />
      ) : devices.length === 0 ? (
        <EmptyView text="您还没有绑定信任装置!">{add}</EmptyView>
      ) : devices.length < MOST_DEVICES ? (
        <View style={styles.add}>{add}</View>
      ) : null}
    </Screen>
  );
});

function DeviceRow({ device: { bId, deviceName = '' } }: { device: TrustedDevice }) {
  const { trustDevice } = useStores();
  const [removeWith, isRemoving] = usePending((fundPassword: string) =>
    trustDevice.delBindDevice({ bId, fundPassword }),
  );

  async function remove() {
    const fundPassword = await PasscodeSheet({ onService: contactService });
    if (fundPassword === undefined) return;
    const result = await removeWith(fundPassword);
    // The global handler keeps quiet about some refusals.
    if (!result.ok && !tellUnknown(result.error) && result.error.errorcode && result.error.message)
      showToast(result.error.message);
  }

  return (
    <Row
      icon="smartphone"
      title={deviceName}
      value={
        isRemoving ? <Spinner size={16} /> : <TextButton text="移除" label={`移除${deviceName}`} onPress={remove} />
      }
    />
  );
}

const styles = StyleSheet.create({ add: { margin: space.regular, marginTop: space.large } });
