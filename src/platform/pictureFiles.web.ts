/** A browser keeps pictures itself, by their address. */
export async function pictureFile(address: string): Promise<string | undefined> {
  const arrived = await fetch(address, { mode: 'no-cors' });
  return arrived.type === 'opaque' || arrived.ok ? address : undefined;
}
