import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '@/platform/Image';
import { Press } from '@/ui/controls/Press';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { corners } from '@/ui/tokens/look';
import { TextField, type TextFieldProps } from './TextField';

interface Props extends Omit<TextFieldProps, 'style'> {
  /** Address of the picture to read; empty while a new one is on its way. */
  picture: string;
  /** It couldn't be had. */
  failed?: boolean;
  /** Asks for another picture. */
  onRenew: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** The characters of a picture, typed beside it. A tap on the picture brings a new one. */
export function CaptchaField({ picture, failed, onRenew, style, ...field }: Props) {
  const [broken, setBroken] = useState('');

  return (
    <View style={[styles.row, style]}>
      <TextField placeholder="请输入验证码" autoComplete="off" {...field} style={styles.field} />
      <Press label="换一张验证码" style={styles.picture} onPress={onRenew}>
        {failed || (picture && picture === broken) ? (
          <Txt size={12} tone="muted">
            点击刷新
          </Txt>
        ) : picture ? (
          <Image source={picture} contentFit="contain" style={styles.image} onError={() => setBroken(picture)} />
        ) : (
          <Spinner />
        )}
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  field: { flex: 1 },
  picture: {
    width: 110,
    height: 50,
    marginLeft: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.field,
    overflow: 'hidden',
    backgroundColor: '#e9f1f6',
  },
  image: { width: '100%', height: '100%' },
});
