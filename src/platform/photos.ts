import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

export type PhotoSource = 'camera' | 'library';

export type PickedPhoto =
  /** As a data address, scaled down. */
  | { state: 'picked'; address: string }
  | { state: 'cancelled' }
  /** The phone doesn't let the client use its camera. */
  | { state: 'denied' }
  /** Neither JPEG nor PNG. */
  | { state: 'unsupported' };

/** Lets the user take or choose a photo, no side of it longer than given. Fails where there is no way to do so. */
export async function pickPhoto(source: PhotoSource, longestSide: number): Promise<PickedPhoto> {
  const isCamera = source === 'camera';
  if (isCamera && !(await ImagePicker.requestCameraPermissionsAsync()).granted) return { state: 'denied' };
  const launch = isCamera ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
  const [asset] = (await launch({ mediaTypes: ['images'] })).assets ?? [];
  if (!asset) return { state: 'cancelled' };

  const kind = /(jpe?g|png|hei[cf])$/i.exec(asset.mimeType ?? asset.uri)?.[1]?.toLowerCase();
  if (!kind) return { state: 'unsupported' };
  const format = kind === 'png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const picture = ImageManipulator.manipulate(asset.uri);
  const scale = longestSide / Math.max(asset.width, asset.height);
  if (scale < 1) picture.resize({ width: Math.round(asset.width * scale) });
  const { base64 } = await (await picture.renderAsync()).saveAsync({ format, compress: 0.8, base64: true });
  return { state: 'picked', address: `data:image/${format};base64,${base64}` };
}
