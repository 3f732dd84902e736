import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { TextButton } from '@/ui/controls/buttons';
import { space } from '@/ui/tokens/look';

/** Lets a long row of numbers break after its commas, never within a number. */
export const breakable = (numbers: Figure | undefined) => String(numbers ?? '').replaceAll(',', ',\u200b');

const MORE = 5000;

interface Props {
  numbers: Figure | undefined;
  /** So many characters show at first. */
  first?: number;
  /** Draws the part that shows. */
  children: (shown: string) => ReactNode;
}

/** What is bet on. A typed bet can hold thousands of numbers: each press of the button shows more of them. */
export function FoldedNumbers({ numbers, first = 500, children }: Props) {
  const [shown, setShown] = useState(first);
  const text = String(numbers ?? '');
  const isCut = text.length > shown;
  return (
    <>
      {children(isCut ? `${text.slice(0, shown)}…` : text)}
      {isCut ? <TextButton text="显示更多号码" style={styles.more} onPress={() => setShown(shown + MORE)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({ more: { marginTop: space.tiny } });
