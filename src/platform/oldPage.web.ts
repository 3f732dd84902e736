/**
 * A page that the back button brings back from the browser's memory still shows who was there when it was left. It loads
 * anew when the stored session is another one by now.
 */
export function watchOldPage(sessionKey: string) {
  // Asked for late: where a browser refuses all storage, even naming it fails, and the client has to start all the same.
  const storedSession = () => window.sessionStorage.getItem(sessionKey);
  let left: string | null = null;
  window.addEventListener('pagehide', () => {
    left = storedSession();
  });
  window.addEventListener('pageshow', ({ persisted }) => {
    if (!persisted || storedSession() === left) return;
    document.body.hidden = true;
    // Until it has gone the old page may find its own session ended, and would clear away the new one.
    const kept = Object.entries(window.sessionStorage);
    window.addEventListener('pagehide', () => {
      for (const [key, text] of kept) window.sessionStorage.setItem(key, text);
    });
    window.location.reload();
  });
}
