import { Directory, File, Paths } from 'expo-file-system';
import { sha1 } from '@/app/lib/digests';

/** Remote pictures kept as files, one for each address. */
export async function pictureFile(address: string): Promise<string | undefined> {
  const folder = new Directory(Paths.cache, '_immutable_images');
  if (!folder.exists) folder.create({ intermediates: true });
  const name = sha1(address);
  const file = new File(folder, `${name}.jpg`);
  if (!file.exists) {
    // Under its own name only when it has arrived whole.
    const partial = new File(folder, `${name}.part`);
    if (partial.exists) partial.delete();
    const arrived = await File.downloadFileAsync(address, partial);
    await arrived.move(file);
  }
  return file.uri;
}
