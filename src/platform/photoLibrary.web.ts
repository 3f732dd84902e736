const TIME_LIMIT = 20_000;

/** A browser downloads it, which the picture's server must allow to other origins. */
export async function savePicture(address: string): Promise<void> {
  const request = new AbortController();
  setTimeout(() => request.abort(), TIME_LIMIT);
  // The copy that the screen shows was fetched without an origin, and may lack that consent.
  const reply = await fetch(address, { cache: 'reload', signal: request.signal });
  if (!reply.ok) throw new Error(`Status ${reply.status}`);

  const link = document.createElement('a');
  link.href = await asPng(await reply.blob());
  link.download = `picture-${Date.now()}.png`;
  link.click();
}

/** As a data address. Fails for what isn't a picture. */
async function asPng(file: Blob): Promise<string> {
  const picture = new Image();
  picture.src = URL.createObjectURL(file);
  try {
    await picture.decode();
    const canvas = document.createElement('canvas');
    canvas.width = picture.naturalWidth;
    canvas.height = picture.naturalHeight;
    canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
    return canvas.toDataURL('image/png');
  } finally {
    URL.revokeObjectURL(picture.src);
  }
}
