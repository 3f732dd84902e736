/** A browser decides for itself. */
export async function turnScreen(_to: 'portrait' | 'landscape' | 'free'): Promise<void> {}
