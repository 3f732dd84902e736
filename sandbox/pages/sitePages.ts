/**
 * Holds the small demo pages as complete HTML texts, all put into one shell with shared styles.
 * The shell inserts title and content as they are, so callers must pass finished HTML. The
 * password form sends nothing to a server: its script hands the fields over as JSON text, through
 * the React Native bridge where there is one and to the parent window otherwise. Its handler
 * returns false, or the browser would submit the form and load the page again. The style and the
 * script both find the second button by its `type=button`, which also keeps it from submitting.
 */
export const page = (title: string, content: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<link rel="icon" href="data:,">
<title>${title}</title>
<style>
  * { box-sizing: border-box }
  body { margin: 0; padding: 24px 20px; background: #fff; color: #333; font: 15px/1.6 system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif }
  h1 { margin: 0 0 12px; font-size: 17px; font-weight: 600 }
  input, button { display: block; width: 100%; height: 44px; margin: 0 0 12px; border-radius: 6px; font: inherit }
  input { border: 1px solid #ddd; padding: 0 12px }
  button { border: 0; background: #c00; color: #fff }
  button[type=button] { background: none; color: #666 }
</style>
${content}
</html>`;

/** Tells the app that shows this page, on a phone or in a browser. */
const passwordForm = `
<h1>验证身份，重设密码</h1>
<form>
  <input name="userRealName" placeholder="真实姓名" aria-label="真实姓名" required>
  <input name="password" type="password" placeholder="新密码" aria-label="新密码" required>
  <input name="rePassword" type="password" placeholder="确认新密码" aria-label="确认新密码" required>
  <button>提交</button>
  <button type="button">暂不设置</button>
</form>
<script>
  const tell = (message) => {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  };
  const form = document.forms[0];
  form.onsubmit = () => {
    tell({ type: 'SUBMIT_FORMDATA', payload: Object.fromEntries(new FormData(form)) });
    return false;
  };
  form.querySelector('[type=button]').onclick = () => tell({ type: 'CLOSE_MODAL' });
</script>`;

/**
 * Put together once, when the module loads, so nothing in a page can depend on the player or the
 * request. `passwordForm` has to be defined above, because it is read right here.
 */
export const sitePages: Record<string, string> = {
  'frontend/password-initializer/index.html': page('重设密码', passwordForm),
  service: page('在线客服', '<h1>在线客服</h1><p>您好，这里是演示客服。请问有什么可以帮您？</p>'),
  ombrix: page('Ombrix', '<h1>Ombrix 钱包</h1><p>这里是演示钱包。任意手机号加六位以上的密码即可绑定。</p>'),
  register: page('注册', '<h1>注册</h1><p>这里是演示注册页。请在客户端注册，并填写链接中的邀请码。</p>'),
  'red-envelope': page('红包', '<h1>红包</h1><p>这里是演示红包页。本轮红包已发完，感谢参与。</p>'),
  'stream-player': page('直播', '<h1>直播尚未开始</h1><p>开奖前一分钟开始直播。</p>'),
};
