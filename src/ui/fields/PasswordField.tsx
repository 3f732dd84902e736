import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { passedByTab } from '@/platform/focus';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { surfaces } from '@/ui/tokens/look';
import { TextField, type TextFieldProps } from './TextField';

/** A password, hidden until the eye is pressed. Where nothing is typed there is nothing to show. */
export function PasswordField(props: Omit<TextFieldProps, 'secureTextEntry' | 'beforeClear'>) {
  const [shown, setShown] = useState(false);
  return (
    <TextField
      autoComplete="current-password"
      {...props}
      secureTextEntry={!shown}
      beforeClear={
        props.value === '' ? null : (
          <Press
            {...passedByTab}
            label={shown ? '隐藏密码' : '显示密码'}
            hitSlop={{ top: 13, bottom: 13, left: 13, right: 5 }}
            style={styles.eye}
            onPress={() => setShown(!shown)}
          >
            <Icon name={shown ? 'eye' : 'eye-off'} size={18} color={surfaces.fieldMark} />
          </Press>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ eye: { marginLeft: 10, marginRight: 6 } });
