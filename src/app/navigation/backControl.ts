import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { backButtonAnswered, isBrowserMoving } from '@/platform/backKey';
import { goBack } from './navigation';

/** A screen is answering the press. A stack that it puts up by itself meanwhile isn't the browser's. */
let isAnswering = false;

/**
 * For screens whose back control asks or does something first: the system's back key and gesture and the browser's back
 * button run `onBack` too. Returns `leave`, which really goes back, at once: a browser keeps its address in step only with
 * what happens while it goes back. A screen that is closed in any other way, by a jump or a reset, isn't held up.
 */
export function useBackControl(onBack: () => void): { leave: () => void } {
  const navigation = useNavigation();
  const isLeaving = useRef(false);
  usePreventRemove(true, ({ data: { action } }) => {
    if (backButtonAnswered()) return;
    // A browser whose entries no longer match the cards, as after a game's own pages, puts up a whole earlier stack.
    const isBack =
      action.type === 'GO_BACK' ||
      (action.type === 'POP' && action.source !== undefined) ||
      (action.type === 'RESET' && isBrowserMoving() && !isAnswering);
    // A missing source has to be named: else this screen becomes it, and the next one below takes that for a press.
    if (!isBack || isLeaving.current) return navigation.dispatch({ ...action, source: action.source });
    isAnswering = true;
    onBack();
    isAnswering = false;
  });
  const leave = () => {
    isLeaving.current = true;
    goBack();
    isLeaving.current = false;
  };
  return { leave };
}

/** For every screen: the browser's back button closes what lies over it before the screen itself. */
export function useBackButtonLast() {
  const navigation = useNavigation();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (backButtonAnswered()) event.preventDefault();
      }),
    [navigation],
  );
}

/** For screens that a stray swipe from the edge must not close. */
export function useNoSwipeBack() {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
}
