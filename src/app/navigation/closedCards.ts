import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type Stack = StackNavigationState<ParamListBase>;

/**
 * For the stack's router: a card that was closed never comes back. A browser's back and forward buttons put up the whole
 * stack of an earlier moment, which would open a game again or show the last user's form.
 */
export const closedCardsStayClosed = <Action extends NavigationAction>(
  router: Router<Stack, Action>,
): Partial<Router<Stack, Action>> => ({
  getStateForAction(state, action, options) {
    const next = router.getStateForAction(state, action, options);
    // What the client resets the stack to by itself is made anew, and isn't complete yet.
    if (action.type !== 'RESET' || next?.stale !== false) return next;
    const open = next.routes.flatMap(({ key }) => state.routes.find((card) => card.key === key) ?? []);
    const routes = open.length > 0 ? open : state.routes.slice(0, 1);
    return { ...next, routes, index: routes.length - 1 };
  },
});
