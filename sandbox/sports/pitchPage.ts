import type { Answer } from '../server';

/** Behind the teams on a match's screen. The platform shows a film there; this is a lawn. */
export const pitchPage: Answer = {
  type: 'text/html; charset=utf-8',
  text: `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<link rel="icon" href="data:,">
<title>球场</title>
<style>
  body { height: 100vh; margin: 0; background: repeating-linear-gradient(100deg, #0a6a14 0 44px, #075f10 44px 88px) }
  video { visibility: hidden }
</style>
<div id="example-video"><video id="example-video_html5_api" muted playsinline></video></div>
<script>
  // On a phone the app gives the page its function only after the load.
  const tell = () => {
    if (window.postAppMessage) window.postAppMessage('$$');
    else if (window.parent !== window) window.parent.postMessage('$$', '*');
    else setTimeout(tell, 200);
  };
  addEventListener('load', tell);
</script>
</html>`,
};
