/**
 * Builds the page of a dice game, script included. The name is escaped for the title and the
 * heading, so that "<" becomes "&#60;", while the balance goes in as given. A guess is posted with
 * the chosen stake to the page's own address, and the reply brings the die, the result and the new
 * balance; a message in it is shown instead of the result. All guess buttons are off until the
 * request ends, even if it fails, so guesses can't overlap. The script reaches elements through
 * their ids as globals, which is why the reply's `balance` is renamed to `left`.
 */
const escaped = (text: string) => text.replace(/[&<"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A game with a look of its own: it belongs to somebody else, and shows it. */
export const tablePage = (name: string, balance: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,viewport-fit=cover">
<link rel="icon" href="data:,">
<title>${escaped(name)}</title>
<style>
  * { box-sizing: border-box; margin: 0 }
  body { min-height: 100vh; display: grid; place-content: center; justify-items: center; gap: 22px; padding: 24px;
    background: #123b36; color: #f3ead2; font: 16px/1.5 system-ui, "PingFang SC", "Noto Sans CJK SC", sans-serif; text-align: center }
  h1 { font-size: 22px; font-weight: 600 }
  output { font-variant-numeric: tabular-nums }
  #balance { font-size: 18px; color: #e8c56a }
  #die { width: 104px; height: 104px; padding: 14px; border-radius: 20px; background: #f3ead2; display: grid; grid-template: repeat(3, 1fr) / repeat(3, 1fr) }
  #die i { place-self: center; width: 18px; height: 18px; border-radius: 50% }
  #die i.on { background: #123b36 }
  p { min-height: 24px }
  div.row { display: flex; gap: 12px }
  button { min-width: 84px; min-height: 48px; border: 1px solid #e8c56a; border-radius: 24px; background: none; color: inherit; font: inherit }
  button:active, button[aria-pressed=true] { background: #e8c56a; color: #123b36 }
  button:disabled { opacity: .4 }
  @media (orientation: landscape) and (max-height: 480px) { body { gap: 10px; padding: 8px } #die { width: 80px; height: 80px } #die i { width: 13px; height: 13px } }
</style>
<h1>${escaped(name)}</h1>
<div>余额 <output id="balance">${balance}</output> 元</div>
<div id="die" role="img" aria-label="骰子">${'<i></i>'.repeat(9)}</div>
<p id="said" aria-live="polite">猜一猜下一掷的大小</p>
<div class="row" id="stakes">${[1, 10, 50].map((stake) => `<button aria-pressed="${stake === 1}" data-stake="${stake}">${stake} 元</button>`).join('')}</div>
<div class="row" id="guesses"><button data-guess="small">小 1–3</button><button data-guess="big">大 4–6</button></div>
<script>
  const dots = { 1: [4], 2: [0, 8], 3: [0, 4, 8], 4: [0, 2, 6, 8], 5: [0, 2, 4, 6, 8], 6: [0, 2, 3, 5, 6, 8] };
  const show = (die) => document.querySelectorAll('#die i').forEach((dot, i) => dot.classList.toggle('on', dots[die].includes(i)));
  show(5);
  let stake = 1;
  stakes.onclick = ({ target }) => {
    if (!target.dataset.stake) return;
    stake = Number(target.dataset.stake);
    for (const button of stakes.children) button.setAttribute('aria-pressed', button === target);
  };
  guesses.onclick = async ({ target }) => {
    if (!target.dataset.guess) return;
    for (const button of guesses.children) button.disabled = true;
    try {
      const reply = await fetch(location.href, { method: 'POST', body: JSON.stringify({ guess: target.dataset.guess, stake }) });
      const { die, won, balance: left, message } = await reply.json();
      if (die) show(die);
      balance.textContent = left;
      said.textContent = message || die + ' 点，' + (won ? '猜中了 +' : '没猜中 -') + stake;
    } catch {
      said.textContent = '网络不稳定，请再试一次';
    }
    for (const button of guesses.children) button.disabled = false;
  };
</script>
</html>`;
