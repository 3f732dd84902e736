/**
 * A whole page around an HTML fragment of the server. The fragment's own scripts never run: only the one script that
 * carries the page's key may. It reports the height of the content and the links that are pressed. No other
 * page can show in it or in its place.
 */
export function htmlDocument(fragment: string, key: string, title?: string): string {
  const heading = title ? `<h1>${escaped(title)}</h1>` : '';
  return `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${key}'; frame-src 'none'; object-src 'none'; form-action 'none'">
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>${style}</style>
<script nonce="${key}">(${report})(${JSON.stringify(key)})</script>
</head>
<body>${heading}${disarmed(fragment.trim())}</body>
</html>`;
}

/**
 * No policy stops a `meta` that refreshes, and a `template` can hide links from the page's script. As `link` they mean
 * nothing and take no room.
 */
const disarmed = (fragment: string) => fragment.replace(/<(meta|template)\b/gi, '<link');

interface FrameReport {
  height?: number;
  link?: string;
}

/** What the page reported; nothing for a message that isn't of its own script. */
export function readReport(message: string, key: string): FrameReport | undefined {
  try {
    const { key: sender, ...report } = JSON.parse(message);
    return sender === key ? report : undefined;
  } catch {
    return undefined;
  }
}

const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const style = `
html { -webkit-text-size-adjust: 100% }
body { margin: 0; display: flow-root; overflow-wrap: break-word; word-break: break-word;
  font: 14px/1.6 -apple-system, "PingFang SC", "Noto Sans CJK SC", sans-serif; color: #333 }
body > :first-child { margin-top: 0 }
h1 { margin: 0 0 .2rem; font-size: 1.1rem; font-weight: 700 }
img, video, table { max-width: 100% }
iframe, embed { display: none !important }
img { height: auto }
a { color: #3380df }`;

/** Runs in the page as text, also in old web views. */
const report = `function (key) {
  var width = 0;
  function tell(what) {
    what.key = key;
    var text = JSON.stringify(what);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  }
  function measure() {
    var body = document.body && document.body.getBoundingClientRect();
    if (!body) return;
    // A busy browser lays a frame out later, and until then nothing in it has a size.
    if (!body.width) return requestAnimationFrame(measure);
    width = innerWidth;
    tell({ height: Math.ceil(body.height) });
  }
  document.addEventListener('DOMContentLoaded', measure);
  document.addEventListener('load', measure, true);
  addEventListener('load', measure);
  addEventListener('resize', function () { if (innerWidth !== width) measure(); });
  document.addEventListener('click', function (event) {
    // In a drawing, a copy of a link leads on without being one itself.
    if (!event.target.closest('a, area, svg, math')) return;
    event.preventDefault();
    var link = event.target.closest('a, area, math[href], math [href]');
    if (link) tell({ link: link.getAttribute('href') || link.getAttribute('xlink:href') });
  });
}`;
