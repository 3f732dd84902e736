import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  /** Room at its foot that the keyboard may cover, such as the safe edge. */
  spare?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Keeps its content above the keyboard. */
export function AboveKeyboard({ spare = 0, style, children }: Props) {
  // Android reports a closed keyboard as one of the status bar's height, and a gap would stay.
  const isEnabled = useKeyboardShows() || Platform.OS !== 'android';
  return (
    <KeyboardAvoidingView behavior="padding" enabled={isEnabled} keyboardVerticalOffset={-spare} style={style}>
      {children}
    </KeyboardAvoidingView>
  );
}

function useKeyboardShows(): boolean {
  const [shows, setShows] = useState(() => Keyboard.isVisible());
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => setShows(true));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setShows(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return shows;
}
