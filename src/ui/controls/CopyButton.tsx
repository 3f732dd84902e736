import { StyleSheet } from 'react-native';
import { copyText } from '@/platform/clipboard';
import { showToast } from '@/ui/dialogs/toast';
import { Txt } from '@/ui/text/Txt';
import { corners, surfaces } from '@/ui/tokens/look';
import { Press } from './Press';

/** Copies and says how that went: a browser may refuse, and the old text of the clipboard would be pasted. */
export async function copyAndTell(text: string | number, done = '复制成功'): Promise<boolean> {
  const isCopied = await copyText(String(text)).catch(() => false);
  showToast(isCopied ? done : '复制失败');
  return isCopied;
}

interface Props {
  /** Without one there is no button. */
  text: string | number | undefined;
  /** What is copied, for screen readers. */
  label?: string;
  /** The toast in place of "复制成功". */
  done?: string;
}

/** The small "复制" behind a number or an address. */
export function CopyButton({ text, label = '', done }: Props) {
  if (text === undefined || text === '') return null;
  return (
    <Press label={`复制${label}`} style={styles.button} onPress={() => copyAndTell(text, done)}>
      <Txt size={12} tone="progress">
        复制
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
  },
});
