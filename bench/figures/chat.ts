/*
 * Fills a chat hall with 500 messages by driving the sandbox's bot from the test's own process,
 * then measures how the hall scrolls. It logs in through the form first, with the captcha read
 * straight from the sandbox.
 */
import type { Hall } from '../../sandbox/chat/halls';
import type { SandboxOptions } from '../../sandbox/sandbox';
import type { Bench } from '../support/bench';
import { compareScrolling } from '../support/compare';

export const site: SandboxOptions = { switches: { interactivehallStatus: 1 } };

export async function measure(bench: Bench) {
  const { see, button, field, sandbox } = bench;
  const { bot, halls } = sandbox.features.chat;
  const hall = halls[0] as Hall;
  await bench.start();
  await see('登录').tap();
  await field('请输入会员帐号').fill('talvix01');
  await field('请输入密码').fill('Talvix2024');
  await field('请输入验证码').fill(sandbox.control.captcha());
  await button('登录').tap();
  await see('互动大厅').tap();
  await button('进入综合大厅').tap();
  await button('跟投').waitFor();

  bot.isSilent = true;
  // 499 rounds and the last message make 500. Lengths differ: message 4 has no tail, message 7 has
  // three.
  for (let n = 1; n < 500; n += 1) {
    if (n % 10 === 0) bot.shareBet(hall);
    else bot.say(hall, `第${n}条${'，今天手气不错/{weixiao}'.repeat(n % 4)}`);
  }
  bot.say(hall, '最后一条');
  await see('最后一条').waitFor();
  await compareScrolling('hall of 500 messages scrolled at speed', bench);
}
