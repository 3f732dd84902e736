import { StyleSheet } from 'react-native';
import { TextButton } from '../buttons';
import { Illustration } from '../icons/illustrations';
import { corners, space } from '../look';
import { PrimaryButton } from '../PrimaryButton';
import { Txt } from '../Txt';
import { DialogCard } from './DialogCard';
import { openDialog } from './dialogStack';

/** Tells a trial account that a feature needs a real one; true for "立即登录/注册". */
export function CanNotWithDraw(featureName = ''): Promise<boolean> {
  const text = `您使用的是试玩账号，无法进入${featureName}请立即注册/登录`;
  return openDialog<boolean>({
    slot: 'card',
    label: text,
    otherwise: false,
    render: (answer) => (
      <DialogCard
        width={300}
        contentStyle={styles.content}
        footer={
          <>
            <PrimaryButton
              text="立即登录/注册"
              style={styles.button}
              textStyle={styles.buttonText}
              onPress={() => answer(true)}
            />
            <TextButton text="取消" size={15} tone="faint" style={styles.cancel} onPress={() => answer(false)} />
          </>
        }
      >
        <Illustration name="guest" />
        <Txt size={16} center style={styles.text}>
          {text}
        </Txt>
      </DialogCard>
    ),
  });
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 35, paddingHorizontal: space.regular, paddingBottom: space.medium },
  text: { marginTop: space.regular, lineHeight: 25 },
  button: { width: 221, alignSelf: 'center', borderRadius: corners.small },
  buttonText: { fontSize: 17 },
  cancel: { alignSelf: 'center', marginVertical: space.regular },
});
