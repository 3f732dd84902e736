import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/pictures/Icon';
import { type TextSize, Txt } from '@/ui/text/Txt';
import { corners, surfaces, type Tone, tones } from '@/ui/tokens/look';
import { Press } from './Press';

interface ChoiceProps {
  checked: boolean;
  onChange: (checked: boolean) => unknown;
  /** Beside the box, and part of what is pressed. */
  text?: string;
  /** Of the text. */
  size?: TextSize;
  tone?: Tone;
  /** What a screen reader says where there is no text. */
  label?: string;
  disabled?: boolean;
}

/** `color` fills the ticked box. */
export function CheckBox({ checked, onChange, color = tones.primary, ...choice }: ChoiceProps & { color?: string }) {
  return (
    <Choice {...choice} role="checkbox" checked={checked} onPress={() => onChange(!checked)}>
      <View style={[styles.box, checked && { borderColor: color, backgroundColor: color }]}>
        {checked ? <Icon name="check" size={14} line={2.2} color={tones.white} /> : null}
      </View>
    </Choice>
  );
}

/** One of several; pressing the chosen one changes nothing. */
export function Radio({ checked, onChange, ...choice }: ChoiceProps) {
  return (
    <Choice {...choice} role="radio" checked={checked} onPress={() => (checked ? undefined : onChange(true))}>
      <View style={[styles.box, styles.round, checked && styles.chosen]}>
        {checked ? <View style={styles.pupil} /> : null}
      </View>
    </Choice>
  );
}

interface PressedChoiceProps extends Omit<ChoiceProps, 'onChange'> {
  role: 'checkbox' | 'radio';
  onPress: () => unknown;
  /** The box. */
  children: ReactNode;
}

function Choice({ role, checked, text, size, tone, label = text, disabled, onPress, children }: PressedChoiceProps) {
  return (
    <Press
      role={role}
      aria-checked={checked}
      label={label}
      disabled={disabled}
      hitSlop={{ top: 12, bottom: 12, left: 10, right: 5 }}
      style={styles.choice}
      onPress={onPress}
    >
      {children}
      {text ? (
        <Txt size={size} tone={tone} style={styles.text}>
          {text}
        </Txt>
      ) : null}
    </Press>
  );
}

interface SwitchProps {
  on: boolean;
  onChange: (on: boolean) => unknown;
  label: string;
  disabled?: boolean;
}

export function SwitchToggle({ on, onChange, label, disabled }: SwitchProps) {
  return (
    <Press
      role="switch"
      aria-checked={on}
      label={label}
      disabled={disabled}
      feedback="none"
      style={[styles.track, on && styles.trackOn]}
      onPress={() => onChange(!on)}
    >
      <View style={styles.knob} />
    </Press>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center' },
  box: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surfaces.arrow,
    borderRadius: corners.tag,
    backgroundColor: surfaces.card,
  },
  round: { borderRadius: 9 },
  chosen: { borderColor: tones.primary, backgroundColor: tones.primary },
  pupil: { width: 7, height: 7, borderRadius: 3.5, backgroundColor: surfaces.card },
  text: { marginLeft: 7, flexShrink: 1 },
  track: {
    width: 46,
    height: 28,
    padding: 2,
    alignItems: 'flex-start',
    borderRadius: 14,
    backgroundColor: '#d5d8e1',
  },
  trackOn: { alignItems: 'flex-end', backgroundColor: tones.primary },
  knob: { width: 24, height: 24, borderRadius: 12, backgroundColor: surfaces.card },
});
