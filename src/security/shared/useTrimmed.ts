import { useState } from 'react';

/** `value` and `onChange` of a field that takes no blanks at its ends. */
export function useTrimmed() {
  const [value, setValue] = useState('');
  return { value, onChange: (text: string) => setValue(text.trim()) };
}
