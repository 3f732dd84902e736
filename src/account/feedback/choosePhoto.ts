import { type PhotoSource, type PickedPhoto, pickPhoto } from '@/platform/photos';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showChoices } from '@/ui/dialogs/sheet';
import { showToast } from '@/ui/dialogs/toast';

const LONGEST_SIDE = 500;

export const CANNOT_UPLOAD = '暂不支持上传图片,请下载最新APP进行图片上传！';

/** A photo from camera or library as a data address; undefined without one, and the user has been told why. */
export async function choosePhoto(): Promise<string | undefined> {
  const source = await showChoices<PhotoSource>({
    title: '选择相片',
    options: [
      { key: 'camera', title: '照相机' },
      { key: 'library', title: '相册' },
    ],
  });
  return source && photoFrom(source);
}

/** The same where the source is known. */
export async function photoFrom(source: PhotoSource, longestSide = LONGEST_SIDE): Promise<string | undefined> {
  const photo = await pick(source, longestSide);
  if (photo?.state === 'picked') return photo.address;
  if (photo?.state === 'unsupported') showToast('暂不支持此图片类型!');
  return undefined;
}

async function pick(source: PhotoSource, longestSide: number): Promise<PickedPhoto | undefined> {
  try {
    const photo = await pickPhoto(source, longestSide);
    if (photo.state !== 'denied') return photo;
  } catch {
    showToast(CANNOT_UPLOAD);
    return undefined;
  }
  const triesAgain = await showConfirm({
    title: '拒绝访问',
    message: '能够用你的相机拍照，从你的图库中选择图片。',
    text4ok: '好的',
  });
  return triesAgain ? pick(source, longestSide) : undefined;
}
