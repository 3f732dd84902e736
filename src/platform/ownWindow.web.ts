// A page that frames the client could lay buttons of its own over it, and the player would bet by tapping those. So the
// client only starts in a window of its own. Runs before anything else.
if (window.top !== window) {
  document.getElementById('root')?.remove();
  throw new Error('The client starts in no other page');
}

export {};
