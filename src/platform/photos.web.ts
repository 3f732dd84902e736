import type { PhotoSource, PickedPhoto } from './photos';

/** A browser asks by a file field; on phones it can open the camera. */
export async function pickPhoto(source: PhotoSource, longestSide: number): Promise<PickedPhoto> {
  const file = await chosenFile(source);
  if (!file) return { state: 'cancelled' };
  if (!/^image\/(jpeg|png)$/.test(file.type)) return { state: 'unsupported' };
  try {
    return { state: 'picked', address: await scaled(file, longestSide) };
  } catch {
    return { state: 'unsupported' };
  }
}

function chosenFile(source: PhotoSource): Promise<File | undefined> {
  const field = document.createElement('input');
  field.type = 'file';
  field.accept = 'image/*';
  if (source === 'camera') field.setAttribute('capture', 'environment');
  return new Promise((resolve) => {
    field.onchange = () => resolve(field.files?.[0]);
    field.oncancel = () => resolve(undefined);
    field.click();
  });
}

async function scaled(file: File, longestSide: number): Promise<string> {
  const picture = new Image();
  picture.src = URL.createObjectURL(file);
  try {
    await picture.decode();
    const { naturalWidth: width, naturalHeight: height } = picture;
    const scale = Math.min(1, longestSide / Math.max(width, height));
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(width * scale);
    canvas.height = Math.round(height * scale);
    canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
    return canvas.toDataURL(file.type, 0.8);
  } finally {
    URL.revokeObjectURL(picture.src);
  }
}
