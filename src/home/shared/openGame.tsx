import { when } from 'mobx';
import { latest } from '@/app/lib/latest';
import { navigate, navigateLotteryPage, watchTop } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { tellRefusal } from '@/app/session/tellRefusal';
import { trustDevice } from '@/app/session/trustDevice';
import { deviceFacts } from '@/platform/device';
import { isIOS } from '@/platform/platformName';
import { AutoCloseAbleAlert } from '@/ui/dialogs/AlertLayout';
import { showAuthAlert } from '@/ui/dialogs/authAlert';
import { hinted } from '@/ui/dialogs/hinted';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { showToast } from '@/ui/dialogs/toast';
import type { GameEntry } from '../records';

const NEWEST_WITHIN = 200;
let tap: ReturnType<typeof setTimeout> | undefined;

/** Of taps on games and lotteries that follow each other at once, the newest counts. */
function afterTaps(open: () => unknown) {
  clearTimeout(tap);
  tap = setTimeout(open, NEWEST_WITHIN);
}

/** Opens a lottery's betting screen. */
export function openLottery({ id, categoryId }: { id: number; categoryId: number }) {
  afterTaps(() => navigateLotteryPage({ lotteryId: id, categoryId }));
}

interface LaunchRules {
  /** How somebody is told to log in first. Where it is missing, the device gate finds out and leads there. */
  login?: 'question' | 'toast';
  /** Trial accounts, too, have to log in. */
  refusesTrials?: boolean;
  advisesOldIos?: boolean;
  /** Whether it is played as a trial; when missing, trial accounts do. */
  freeTry?: boolean;
  isVertical?: 1;
}

/** What the places that open external games ask of the player. */
const places = {
  home: { login: 'question' },
  lobbyGames: { login: 'question', advisesOldIos: true },
  games: { login: 'question', refusesTrials: true, advisesOldIos: true },
  sports: { freeTry: false },
  eSports: { freeTry: false, isVertical: 1 },
  allTickets: { login: 'toast', freeTry: false },
} satisfies Record<string, LaunchRules>;

const NO_TRIALS_ON = 8;

/** Opens an external game once nothing stands against it. */
export function openGame(entry: Pick<GameEntry, 'id' | 'platformId' | 'isVertical'>, place: keyof typeof places) {
  afterTaps(() => launch(entry, places[place]));
}

/** Resolves when it is known who is logged in: right after a start a player would count as a visitor. */
export const userKnown = () => hinted(when(() => auth.initialization));

const launches = latest();

async function launch({ id, platformId = 0, isVertical }: Parameters<typeof openGame>[0], rules: LaunchRules) {
  const isLatest = launches.start();
  const isOnTop = watchTop();
  // The answers may take a while: whoever has gone on meanwhile isn't called back.
  const isWanted = () => isLatest() && isOnTop();
  await userKnown();
  if (!isWanted()) return;
  if (rules.login && (!auth.isLogin || (rules.refusesTrials && auth.isGuest))) {
    if (rules.login === 'toast') showToast('此游戏须先登入');
    else await showAuthAlert();
    return;
  }
  if (platformId === NO_TRIALS_ON && auth.isGuest) {
    showToast('此游戏不提供试玩帐号使用');
    return;
  }
  if (rules.advisesOldIos && !(await goesOnWithOldIos())) return;
  const params = {
    id,
    platformId,
    freeTry: rules.freeTry ?? auth.isGuest,
    isVertical: rules.isVertical ?? (isVertical === 1 ? 1 : 0),
  };
  tellRefusal(await hinted(trustDevice.showModalOrTo('GameView', () => navigate('GameView', params), isWanted)));
}

async function goesOnWithOldIos(): Promise<boolean> {
  if (!isIOS || !(await deviceFacts()).systemVersion.includes('14')) return true;
  let goesOn = false;
  await showModal(() => (
    <AutoCloseAbleAlert
      closeModal={closeModal}
      title="温馨提示"
      content="为获得更好的游戏体验，建议您更新ios版本防止闪退。"
      btns={[
        {
          text: '进入游戏',
          btnOnPress: () => {
            goesOn = true;
          },
        },
      ]}
    />
  ));
  return goesOn;
}
