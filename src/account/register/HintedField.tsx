import { type ComponentProps, useState } from 'react';
import { PasswordField } from '@/ui/fields/PasswordField';
import { TextField } from '@/ui/fields/TextField';

interface Props extends ComponentProps<typeof TextField> {
  isPassword?: boolean;
  /** Shown as soon as somebody types here, and red while it isn't kept. */
  rule: string;
  isValid: (text: string) => boolean;
  /** What the server didn't like. */
  refusal?: string;
}

/** A field that has to be filled in by a rule, which it says itself. */
export function HintedField({ isPassword, rule, isValid, refusal, onFocus, onBlur, ...field }: Props) {
  const [isFocused, setFocused] = useState(false);
  const Field = isPassword ? PasswordField : TextField;
  const isBroken = field.value !== '' && !isValid(field.value);
  return (
    <Field
      {...field}
      required
      maxLength={100}
      error={refusal || (isBroken ? rule : undefined)}
      hint={isFocused || field.value !== '' ? rule : undefined}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}
