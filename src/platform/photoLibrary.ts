import { File, Paths } from 'expo-file-system';
import { PermissionsAndroid, Platform } from 'react-native';

/** From Android 11 on an app adds pictures without asking. */
const FIRST_ANDROID_WITHOUT_PERMISSION = 30;

/** The first byte of a file tells its kind; an address needn't. */
const endings: Record<number, string> = { 137: 'png', 255: 'jpg', 71: 'gif', 82: 'webp' };

/** Puts the picture at an address among the user's photos. Fails when it isn't there afterwards, whatever the cause. */
export async function savePicture(address: string): Promise<void> {
  if (!(await mayAddPhotos())) throw new Error('No permission to add photos');
  const file = new File(Paths.cache, `picture-${Date.now()}`);
  try {
    await File.downloadFileAsync(address, file);
    const ending = endings[(await file.bytes())[0] ?? 0];
    if (!ending) throw new Error('Not a picture');
    await file.move(new File(`${file.uri}.${ending}`));
    const { Asset } = await import('expo-media-library');
    await Asset.create(file.uri);
  } finally {
    if (file.exists) file.delete();
  }
}

async function mayAddPhotos(): Promise<boolean> {
  if (Platform.OS !== 'android') {
    const { requestPermissionsAsync } = await import('expo-media-library');
    const onlyToAdd = true;
    return (await requestPermissionsAsync(onlyToAdd)).granted;
  }
  if (Platform.Version >= FIRST_ANDROID_WITHOUT_PERMISSION) return true;
  const answer = await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE', {
    title: ' 权限请求 ',
    message: ' 该应用需要如下权限  保存图片  请授权! ',
    buttonPositive: '确定',
  });
  return answer === 'granted';
}
