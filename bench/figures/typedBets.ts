/*
 * Measures how long 20,000 bets pasted into the client's text box take to be counted and painted,
 * beside the same text in a copy of the box.
 */
import { type Bench, slowDown } from '../support/bench';
import { compare } from '../support/compare';
import { openLottery } from '../support/lottery';

/**
 * 00000, 00005, 00010 and so on to 99995: five digits each, and none twice.
 */
const BETS = Array.from({ length: 20_000 }, (_, bet) => String(bet * 5).padStart(5, '0')).join(' ');

export async function measure(bench: Bench) {
  const { page, see, button, field } = bench;
  await openLottery(bench);
  await button('五星 - 直选复式').tap();
  await see('直选单式').tap();
  const input = field('请手动输入号码');
  await input.waitFor();
  await slowDown(page);

  /** Until it is painted: in the client's field with its count, or in one that nobody listens to. */
  async function paste(isOurs: boolean) {
    // Emptied first, so that each round changes the value.
    await input.fill('');
    return input.evaluate(
      async (ours, [bets, counts]) => {
        // cloneNode copies no listeners, and the event sent to the copy doesn't bubble, so React's
        // handlers at the root don't hear it.
        const area = counts ? ours : ours.insertAdjacentElement('afterend', ours.cloneNode() as Element);
        const began = await painted();
        // React keeps its own setter on the element to track the value. Set through that one, the
        // text would count as known and the input event would be dropped.
        Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')?.set?.call(area, bets);
        area?.dispatchEvent(new Event('input', { bubbles: counts }));
        if (counts) await until(() => withText(' 20000 '));
        const time = (await painted()) - began;
        if (!counts) area?.remove();
        return time;
      },
      [BETS, isOurs] as const,
    );
  }
  await compare('typed text of 20,000 bets, counted and shown', {
    ours: () => paste(true),
    bare: () => paste(false),
    beside: 'a bare text box',
    rounds: 3,
  });
}
