import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { LOTTERY } from '@/app/lib/appConstants';
import { isTab, type ParamsOf, type RouteName, type TabName } from './routes';

/** The one navigator. Screens and code outside them move through the functions below. */
export const navigator = createNavigationContainerRef<ParamListBase>();

type Card = NavigationState['routes'][number];

const cards = (): Card[] => (navigator.isReady() ? (navigator.getRootState()?.routes ?? []) : []);
const topCard = () => cards().at(-1);
const isTabBar = (card: Card | undefined) => card?.name === 'Main' || card?.name === 'LobbyMain';

/** The innermost route that shows: under a tab bar the tab's name. */
export const currentRouteName = () =>
  navigator.isReady() ? (navigator.getCurrentRoute()?.name as RouteName | undefined) : undefined;

/**
 * Goes to a screen by name. A card that stands further down is gone back to; the one on top already shows, so a double
 * tap opens one card. From a pushed card the name of a tab leads back to the tab bar.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
  if (!navigator.isReady() || topCard()?.name === name) return;
  const asTab = isTab(name) && (name !== 'Lobby' || isTabBar(topCard()));
  setOutFor(name);
  if (asTab) showTab(name, params);
  else navigator.dispatch(CommonActions.navigate(name, name === 'LobbyMain' ? inLobby(params) : params, { pop: true }));
}

/** A tab bar that is gone back to may stand on another tab by now. */
const inLobby = (params?: object) => ({ screen: 'Lobby', params });

/** Opens a new card although one of that name may lie below. A double tap opens one. */
export function openCard<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
  if (!navigator.isReady() || topCard()?.name === name) return;
  setOutFor(name);
  navigator.dispatch(StackActions.push(name, params));
}

/** Opens a card in place of the one on top, to which nobody is to come back. */
export function replaceCard<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
  if (navigator.isReady()) navigator.dispatch(StackActions.replace(name, params));
}

/** Where going back leads. */
export const cardBelow = () => cards().at(-2) as { name: RouteName; params?: Record<string, unknown> } | undefined;

export const isCardOpen = (name: RouteName) => cards().some((card) => card.name === name);

/** The tab that lies below all cards. */
export function bottomTab() {
  const [first] = cards();
  return first && currentTab(first);
}

/**
 * Called at a press. Returns a function that tells later, after an `await`, whether the same screen still shows, and so
 * may close or lead on. On the tab bar another tab counts as another screen.
 */
export function watchTop(): () => boolean {
  const shown = () => (navigator.isReady() ? navigator.getCurrentRoute()?.key : undefined);
  const key = shown();
  return () => shown() === key;
}

function setOutFor(name: RouteName) {
  if (!isJumpFresh && isAnewFrom(topCard(), name)) returnPoint = undefined;
  isJumpFresh = false;
  leaveSplash();
}

/** Nobody comes back to the splash: whoever is sent on from it finds the home tab below. */
function leaveSplash() {
  if (topCard()?.name === 'Splash') resetNavigationTo('Main');
}

function showTab(name: TabName, params?: object) {
  const bar = cards().findLast(isTabBar);
  if (!bar) navigator.dispatch(CommonActions.navigate('Main', { screen: name, params }));
  else if (bar === topCard()) navigator.dispatch(CommonActions.navigate(name, params));
  else navigator.dispatch(StackActions.popTo(bar.name, { screen: name, params }));
}

/** One card back; from a lone card to the home tab. */
export function goBack() {
  if (!navigator.isReady()) return;
  if (navigator.canGoBack()) navigator.dispatch(CommonActions.goBack());
  else resetNavigationTo('Main');
}

/** Closes the card with this key and all above it. Nothing happens when it has gone already. */
export function closeCard(key: string) {
  const place = cards().findIndex((card) => card.key === key);
  if (place > 0) navigator.dispatch(StackActions.pop(cards().length - place));
}

/** Closes the card with this key alone: those above it stay. */
export function removeCard(key: string) {
  if (cards().findIndex((card) => card.key === key) < 1) return;
  navigator.dispatch({ ...StackActions.pop(), source: key, target: navigator.getRootState()?.key });
}

/** Runs `listener` when the card that shows now has been closed. Returns a function that stops the watch. */
export function onCardClosed(listener: () => void): () => void {
  const key = topCard()?.key;
  return navigator.addListener('state', () => {
    if (key && !cards().some((card) => card.key === key)) listener();
  });
}

/** Leaves a stack of the named cards alone, the last one on top. */
export function resetNavigationTo<Name extends RouteName>(name: Name, ...[params]: ParamsOf<Name>) {
  resetRoutesByNames([{ name, params }]);
}

export function resetRoutesByNames(routes: { name: RouteName; params?: object }[]) {
  if (!navigator.isReady()) return;
  navigator.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

/** Where a flow began that had to send the user away, for example to log in. */
let returnPoint: Card | undefined;
/** A jump has begun and hasn't gone anywhere yet. */
let isJumpFresh = false;

/** Cards on the way to a session: nobody wants to come back to them. */
const SIGN_IN_CARDS = ['Login', 'NormalRegist', 'ResetPassword'];
const isSignIn = (name: string | undefined) => name !== undefined && SIGN_IN_CARDS.includes(name);

/**
 * Whether going from `card` to the screen `name` makes `returnPoint` void: he has come back to where that flow began, or
 * opens a login from elsewhere without `beginJump`, after which `endJump` is to show `card` again.
 */
const isAnewFrom = (card: Card | undefined, name: RouteName) =>
  card?.key === returnPoint?.key || (isSignIn(name) && !isSignIn(card?.name));

const cardToReturnTo = (leaveOut = 0) =>
  cards()
    .slice(0, cards().length - leaveOut)
    .findLast((card) => !isSignIn(card.name));

/** Remembers the card that shows, so that `endJump` comes back to it. With `closing` it is the one below. */
export function beginJump({ closing = false } = {}) {
  leaveSplash();
  returnPoint = cardToReturnTo(closing ? 1 : 0);
  isJumpFresh = true;
}

const currentTab = (bar: Card) => bar.state?.routes[bar.state.index ?? 0]?.name as TabName | undefined;

/** Closes every card of the flow; what showed when it began shows again. Where that shows already, it closes itself. */
export function endJump() {
  const below = cards().slice(0, -1);
  const target = below.find((card) => card.key === returnPoint?.key) ?? signInCardBelow() ?? below.at(-1);
  cleanJump();
  if (target) navigator.dispatch(StackActions.pop(cards().length - 1 - cards().indexOf(target)));
  else resetNavigationTo('Main');
}

const signInCardBelow = () => (isSignIn(topCard()?.name) ? cardToReturnTo() : undefined);

export function cleanJump() {
  returnPoint = undefined;
  isJumpFresh = false;
}

/** After a login, trial or registration: shows where it began, unless the user has closed the form meanwhile. */
export function endSignIn() {
  if (isSignIn(topCard()?.name)) endJump();
}

/** The cards that are open over the tab bar, but for the forms of a login. */
export const openCardKeys = () =>
  cards()
    .slice(1)
    .flatMap(({ name, key }) => (isSignIn(name) ? [] : key));

/** Where one of these cards is still open, a fresh tab bar is left, with the forms of a login over it. */
export function dropCards(keys: string[]) {
  if (!cards().some(({ key }) => keys.includes(key))) return;
  cleanJump();
  const forms = cards().filter(({ name }) => isSignIn(name)) as { name: RouteName }[];
  resetRoutesByNames([{ name: 'Main' }, ...forms]);
}

/** Categories with a flat betting screen; all others have a deep one. */
export const makeLotteryPage = (categoryId: unknown) =>
  (LOTTERY.FLAT_LOTTERY_CATEGORY_IDS as unknown[]).includes(categoryId) ? 'FlatLottery' : 'DeepLottery';

export function navigateLotteryPage({ lotteryId, categoryId }: { lotteryId: number; categoryId: number }) {
  navigate(makeLotteryPage(categoryId), { id: lotteryId, categoryId });
}
