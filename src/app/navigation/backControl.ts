import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { goBack } from './navigation';

/**
 * For screens whose back control asks or does something first: the system's back key and gesture and the browser's back
 * button run `onBack` too. The answer `leave` really goes back. A screen that is closed in any other way, by a jump or
 * a reset, isn't held up.
 */
export function useBackControl(onBack: () => void): { leave: () => void } {
  const navigation = useNavigation();
  const [leaving, setLeaving] = useState(false);
  usePreventRemove(!leaving, ({ data: { action } }) => {
    const isBack = action.type === 'GO_BACK' || (action.type === 'POP' && action.source !== undefined);
    if (isBack) onBack();
    else navigation.dispatch(action);
  });
  useEffect(() => {
    if (leaving) goBack();
  }, [leaving]);
  return { leave: () => setLeaving(true) };
}

/** For screens that a stray swipe from the edge must not close. */
export function useNoSwipeBack() {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
}
