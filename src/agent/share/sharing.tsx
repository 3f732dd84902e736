import { StyleSheet, View } from 'react-native';
import { wait } from '@/app/lib/wait';
import { watchTop } from '@/app/navigation/navigation';
import { tellRefusal } from '@/app/session/tellRefusal';
import { canOpen } from '@/platform/addresses';
import { isWeb } from '@/platform/platformName';
import { copyAndTell } from '@/ui/controls/CopyButton';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { CardTitle, DialogCard } from '@/ui/dialogs/DialogCard';
import { showScreenDialog } from '@/ui/dialogs/screenDialog';
import { showToast } from '@/ui/dialogs/toast';
import { openAddress } from '@/ui/outside/openAddress';
import { Disc } from '@/ui/pictures/Disc';
import { QrPicture, saveQrPicture } from '@/ui/pictures/QrPicture';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import type { ShareFriendsInfo } from '../records';
import { shareFriend } from './shareFriendStore';
import { ACTIONS, type ShareTarget } from './shareTargets';

const NO_APP = '无法开启对应程式\n检查是否已安装对应程式';

/** Loads it first where it is missing. Undefined when it can't be had, which the user is told, or he has left. */
async function need(part: keyof ShareFriendsInfo): Promise<string | undefined> {
  if (shareFriend.data[part]) return shareFriend.data[part];
  const isOnTop = watchTop();
  const result = await shareFriend.getShareData();
  if (!isOnTop()) return undefined;
  const value = shareFriend.data[part];
  // The global handler's word about a failed request takes the place of this one.
  if (!value) showToast('获取邀请信息失败，请重试', { givesWay: true });
  tellRefusal(result);
  return value;
}

export async function copyCode() {
  const code = await need('code');
  if (code) await copyAndTell(code, '复制成功!');
}

export async function buttonHandler(target: ShareTarget) {
  const isLink = target.action === ACTIONS.COPY_LINK || target.action === ACTIONS.SHARE;
  const address = await need(isLink ? 'regUrl' : 'qrcode');
  if (!address) return;
  if (target.action === ACTIONS.COPY_LINK) return copyAndTell(address, '复制链接成功!');
  return showScreenDialog({
    label: target.modal?.title,
    closesByKeys: true,
    render: (close) => (
      <DialogCard
        width={330}
        style={styles.card}
        contentStyle={styles.content}
        header={<CardTitle plain text={target.modal?.title ?? ''} style={styles.title} onClose={close} />}
      >
        {isLink ? <TextToSend {...{ target, address, close }} /> : <QrCode {...{ target, address, close }} />}
      </DialogCard>
    ),
  });
}

interface ContentProps {
  target: ShareTarget;
  /** The registration link, or the QR picture. */
  address: string;
  close: () => unknown;
}

function TextToSend({ target, address, close }: ContentProps) {
  const { appName, icon, color, modal, url = '', shareText = '' } = target;
  const text = shareText + address;

  async function share() {
    // A browser opens no app: there the user goes to it himself.
    if (isWeb) return copyAndTell(text, '复制成功!');
    if (await canOpen(url).catch(() => false)) {
      if (!(await copyAndTell(text, '复制成功!'))) return;
      await wait(1000);
      if ((await openAddress(url)).ok) return;
    }
    close();
    showToast(NO_APP);
  }

  return (
    <>
      <Disc icon={icon} color={color} size={50} style={styles.icon} />
      <Txt size={13} tone="muted" center>
        {modal?.text}
      </Txt>
      <View style={styles.box}>
        <Txt size={13} selectable>
          {text}
        </Txt>
      </View>
      <PrimaryButton text={`复制文字并打开${appName}`} textStyle={styles.buttonText} onPress={share} />
    </>
  );
}

function QrCode({ target, address, close }: ContentProps) {
  async function saveQrCode() {
    close();
    if (await saveQrPicture(address, '二维码图片保存失败，但可以截图保存')) showToast('二维码图片保存成功');
  }
  return (
    <>
      <QrPicture uri={address} size={230} />
      {target.action === ACTIONS.QRCODE ? (
        <PrimaryButton text="下载保存可发送给好友" textStyle={styles.buttonText} onPress={saveQrCode} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: '88%' },
  title: { height: 55 },
  content: { gap: space.regular, paddingHorizontal: space.medium, paddingBottom: space.medium },
  icon: { alignSelf: 'center' },
  box: { padding: space.small, borderRadius: corners.field, backgroundColor: surfaces.page },
  buttonText: { fontSize: 16 },
});
