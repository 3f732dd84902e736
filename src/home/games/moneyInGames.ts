import type { Failure } from '@/app/lib/outcome';
import { LateReply } from '@/app/net/httpClient';
import { mayBeBooked } from '@/app/net/mayBeBooked';
import { currentSession } from '@/app/net/session';
import { auth } from '@/app/session/auth';
import { showToast } from '@/ui/dialogs/toast';
import { removeGameMark, setGameMark } from './gameMark';
import { games } from './gamesStore';

const MAIN_ACCOUNT = 999;
const LONG = { duration: 5000 };

/** Whose game is on the screen: his money stays there, also when he has to log in again over it. */
let playing: string | undefined;

let lastMove: Promise<unknown> = Promise.resolve();

/** What one game has taken out is back before the next one takes it. */
function inTurn<T>(move: () => Promise<T>): Promise<T> {
  const done = lastMove.then(move);
  lastMove = done.catch(() => undefined);
  return done;
}

/** `enter` is the request that takes the money along. */
export function takeAlong<T>(player: string, enter: () => Promise<T>): Promise<T> {
  playing = player;
  return inTurn(async () => {
    await setGameMark(player);
    return enter();
  });
}

/** The game goes on outside the client, and the money with it. */
export function leaveWithGame() {
  playing = undefined;
}

/** A transfer that fails isn't sent again before his next start or login: he hears how he gets at his money now. */
export function bringHome(player: string): Promise<void> {
  playing = undefined;
  return inTurn(async () => {
    if (player !== auth.user.userName) {
      if (!currentSession()?.token) showToast('余额尚未转回，重新登录后将自动转回', LONG);
      return;
    }
    const result = await games.autoSwitch(MAIN_ACCOUNT);
    if (result.ok) await removeGameMark(player);
    else if (!(result.error instanceof LateReply)) showToast(`${whatHappened(result.error)}\n请到“我的”刷新余额`, LONG);
  });
}

function whatHappened(error: Failure): string {
  if (mayBeBooked(error)) return '网络异常，余额可能尚未转回';
  return error.errorcode && error.message ? `余额尚未转回（${error.message}）` : '余额尚未转回';
}

/** For somebody who has just come and left money in a game before. */
export async function bringHomeLeftMoney(player: string): Promise<void> {
  if (player === playing) return;
  await bringHome(player);
  await auth.refreshBalance();
}
