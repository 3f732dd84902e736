import { useState } from 'react';
import { decimal } from '@/app/lib/money';
import { TextField, type TextFieldProps } from './TextField';

interface Props extends Omit<TextFieldProps, 'value'> {
  value: string | number;
  /** Digits after the point; 0 for whole sums. */
  places?: number;
}

/** A sum: digits with at most one point. */
export function MoneyField({ value, places = 2, onChange, ...field }: Props) {
  const [typed, setTyped] = useState<string>();
  // "12." and "12.50" stay as they are typed, though whoever keeps the sum may keep 12 and 12.5.
  const shown = typed !== undefined && decimal(typed).eq(decimal(value)) ? typed : `${value}`;

  const take = (text: string) => {
    const sum = asSum(text, places);
    setTyped(sum);
    onChange(places === 0 ? sum.replace('.', '') : sum);
  };

  return (
    <TextField
      inputMode={places > 0 ? 'decimal' : 'numeric'}
      {...field}
      value={shown}
      onChange={take}
      onBlur={(event) => {
        setTyped(undefined);
        field.onBlur?.(event);
      }}
    />
  );
}

/**
 * What of a typed text is a sum: no second point, no further places, no leading zeros. A whole sum keeps its point too,
 * or the digits typed behind it would join the units; so does the point of a Chinese keyboard.
 */
export function asSum(text: string, places: number) {
  const [whole = '', ...rest] = text
    .replace(/[。．]/g, '.')
    .replace(/[^\d.]/g, '')
    .split('.');
  const units = whole.replace(/^0+(?=\d)/, '');
  if (rest.length === 0) return units;
  return `${units || '0'}.${rest.join('').slice(0, places)}`;
}
