/*
 * Plays a talkative member so that halls have content. Each hall has its own turn counter, which
 * walks through the script: a text is said, a gap places a real lottery bet and shows it. The
 * first join triggers prepare, which takes three turns at once and hands out an envelope; after
 * that the timer from run goes on where the counter stands, in halls that have listeners.
 */
import { newAccount } from '../accounts';
import type { World } from '../feature';
import type { Call } from '../handler';
import type { Bet } from '../lottery/bets';
import { typesOf } from '../lottery/catalogue';
import { type Lottery, lotteries } from '../lottery/lotteries';
import { avatars } from '../site/pictures';
import type { NewEnvelope } from './envelopes';
import { type Hall, type Member, personOf } from './halls';

const TURN_EVERY = 40_000;

/** Undefined is a turn at which it bets, and shows the bet. */
const SCRIPT = [
  '大家好，我是大厅的小助手/{weixiao}',
  undefined,
  '点头像可以@对方，点右下角的加号可以发图片、晒注单。',
  '量力而行，玩得开心/{kafei}',
];

/** Keeps a hall from being empty: goes through its script while somebody listens. */
export class Bot {
  /** For tests that count messages. */
  isSilent = false;

  /**
   * Made here and not admitted to a hall, so the bot is in no member list and passes no check of
   * rights.
   */
  private readonly account = newAccount('zhushou88', '', 'normal', 0);
  private readonly member: Member;
  /**
   * Turns taken so far. That a hall is in the map at all also means it has been prepared.
   */
  private readonly turns = new Map<Hall, number>();

  constructor(
    private readonly world: World,
    private readonly share: (hall: Hall, by: Member, bet: Bet) => void,
    private readonly handOut: (envelope: NewEnvelope) => void,
  ) {
    // Balances are in thousandths of a yuan, so this is 1,000,000 yuan to bet with.
    this.account.balance = 1_000_000_000;
    Object.assign(this.account.profile, { nickname: '小助手', userPic: avatars[3] });
    // personOf copies the nickname and picture, so the profile has to be filled in before this
    // line.
    this.member = { ...personOf(this.account), group: 'bot', login: 1, chat: 1 };
  }

  /** The first who comes finds something to read, and an envelope. */
  prepare = (hall: Hall) => {
    // A silent bot leaves no mark, so the hall can still be prepared at a later join.
    if (this.isSilent || this.turns.has(hall)) return;
    for (let turn = 0; turn < 3; turn += 1) this.takeTurn(hall);
    const sentAt = this.world.control.now();
    this.handOut({ hall, sender: this.member, message: '欢迎光临', totalNum: 3, left: 300, sentAt });
  };

  /** The answer stops it. */
  run(halls: Hall[]): () => void {
    const timer = setInterval(() => {
      for (const hall of halls) if (hall.listeners.size > 0) this.takeTurn(hall);
    }, TURN_EVERY);
    return () => clearInterval(timer);
  }

  say(hall: Hall, message: string) {
    hall.tell(1, { message }, { from: this.member });
  }

  /**
   * Five numbers in the first position make five stakes of 2, hence the total of 10. The bet goes
   * through the ordinary lottery book and is then read back as the last one of the account.
   */
  shareBet(hall: Hall) {
    const { lotteryBook, control } = this.world;
    const now = control.now();
    const lottery = lotteries[0] as Lottery;
    const plays = typesOf(lottery.categoryId).flatMap(({ groups }) => groups.flatMap((group) => group.plays));
    const playId = plays.find(({ alias }) => alias === 'dingweidan_dingweidan_dingweidan')?.id;
    const order = {
      lotteryId: lottery.id,
      playId,
      content: '1,3,5,7,9|_|_|_|_',
      unitPrice: 2,
      stakeCount: 5,
      totalPrice: 10,
    };
    const body = { lotteryId: lottery.id, issueNo: lotteryBook.openIssue(lottery, now).no, orderList: [order] };
    lotteryBook.place({ body, account: this.account, now } as unknown as Call);
    this.share(hall, this.member, lotteryBook.of(this.account).at(-1) as Bet);
  }

  private takeTurn(hall: Hall) {
    if (this.isSilent) return;
    const turn = this.turns.get(hall) ?? 0;
    // Counted before it speaks, so a bet that fails is not tried again at the next turn: the
    // script moves on.
    this.turns.set(hall, turn + 1);
    const line = SCRIPT[turn % SCRIPT.length];
    if (line) this.say(hall, line);
    else this.shareBet(hall);
  }
}
