import { StyleSheet, View } from 'react-native';
import { assets, makeAssetsProxyUri } from '@/app/net/assets';
import { savePicture } from '@/platform/photoLibrary';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import { CachedCdnImage } from './images';

interface Props {
  /** A path on the content server, or an address. */
  uri: string | undefined;
  size?: number;
  /** Stands in its frame when there is no picture or it doesn't come. */
  missing?: string;
  /** As a rule saves it. */
  onLongPress?: () => unknown;
}

/** A QR code that the platform has drawn, whole and on white. */
export function QrPicture({ uri, size = 160, missing = '二维码加载失败!', onLongPress }: Props) {
  const picture = (
    <CachedCdnImage
      source={{ uri }}
      label="二维码"
      resizeMode="contain"
      style={[styles.picture, { width: size, height: size }]}
      fallback={
        <View style={styles.frame}>
          <Txt size={13} tone="muted" center>
            {missing}
          </Txt>
        </View>
      }
    />
  );
  if (!uri || !onLongPress) return picture;
  return (
    <Press label="长按保存二维码" style={styles.picture} onLongPress={onLongPress}>
      {picture}
    </Press>
  );
}

/**
 * Puts it among the user's photos; a browser downloads it. Says so itself when that fails, a refused permission
 * included. True when it is saved: what to do next is the caller's to say.
 */
export async function saveQrPicture(
  uri: string | undefined,
  failure = '图片保存失败，但可以截图保存',
): Promise<boolean> {
  const address = makeAssetsProxyUri(assets.cdnUrl, uri);
  const isSaved =
    address !== '' &&
    (await savePicture(address).then(
      () => true,
      () => false,
    ));
  if (!isSaved) showToast(failure);
  return isSaved;
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', backgroundColor: surfaces.card },
  frame: {
    flex: 1,
    justifyContent: 'center',
    padding: space.small,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.field,
  },
});
