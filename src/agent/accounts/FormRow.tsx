/*
 * Provides the rows from which the account form and the code dialog are built: a label with an
 * optional icon, followed by a text field or a set of radio buttons. Nothing here keeps state;
 * values come in through props and changes go out through `onChange`, so the caller has to store
 * them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Radio } from '@/ui/controls/choices';
import type { Option } from '@/ui/controls/option';
import { Entry } from '@/ui/fields/Entry';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';

/** A label, and what is chosen or typed for it. */
export const FormRow = ({ icon, label, children }: { icon?: IconName; label: string; children: ReactNode }) => (
  <View style={styles.row}>
    {icon ? <Icon name={icon} size={18} color={tones.quiet} /> : null}
    <Txt lines={1} style={styles.label}>
      {label}
    </Txt>
    {children}
  </View>
);

interface EntryProps {
  label: string;
  placeholder: string;
  /**
   * An empty value also switches the field to smaller type, which gives a long placeholder more
   * room.
   */
  value: string;
  onChange: (text: string) => void;
}

/**
 * The label isn't drawn here, only given to screen readers; the visible one belongs to the
 * surrounding `FormRow`. Input stops at 16 characters.
 */
export const RowEntry = ({ label, placeholder, value, onChange }: EntryProps) => (
  <Entry
    aria-label={label}
    placeholder={placeholder}
    maxLength={16}
    value={value}
    onChangeText={onChange}
    style={[styles.entry, value === '' && styles.hint]}
  />
);

interface RadiosProps {
  options: Option<number>[];
  /**
   * With undefined, or a key that no option has, no button is checked.
   */
  value: number | undefined;
  onChange: (key: number) => void;
}

export const Radios = ({ options, value, onChange }: RadiosProps) => (
  <View role="radiogroup" style={styles.radios}>
    {options.map(({ key, title }) => (
      <Radio key={key} text={title} checked={key === value} onChange={() => onChange(key)} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
  label: { width: 64 },
  entry: { flex: 1, minWidth: 0, height: '100%' },
  hint: { fontSize: 12 },
  radios: { flexDirection: 'row', gap: space.large },
});
