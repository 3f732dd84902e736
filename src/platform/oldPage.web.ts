/**
 * A page that the back button brings back from the browser's memory still shows who was there when it was left. It loads
 * anew when the stored session is another one by now.
 */
export function watchOldPage(sessionKey: string) {
  const store = window.sessionStorage;
  let left: string | null = null;
  window.addEventListener('pagehide', () => {
    left = store.getItem(sessionKey);
  });
  window.addEventListener('pageshow', ({ persisted }) => {
    if (!persisted || store.getItem(sessionKey) === left) return;
    document.body.hidden = true;
    // Until it has gone the old page may find its own session ended, and would clear away the new one.
    const kept = Object.entries(store);
    window.addEventListener('pagehide', () => {
      for (const [key, text] of kept) store.setItem(key, text);
    });
    window.location.reload();
  });
}
