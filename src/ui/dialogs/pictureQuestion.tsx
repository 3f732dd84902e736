import { StyleSheet } from 'react-native';
import { onCardClosed } from '@/app/navigation/navigation';
import { TextButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Illustration, type IllustrationName } from '@/ui/pictures/illustrations';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';
import { DialogCard } from './DialogCard';
import { closeDialog, openDialog } from './dialogStack';

interface PictureQuestion {
  picture: IllustrationName;
  text: string;
  /** A smaller line below it. */
  note?: string;
  /** What leads on. */
  text4ok: string;
}

/** Says what is missing under a picture, with a way to get it; true for that. It goes with its screen. */
export function showPictureQuestion({ picture, text, note, text4ok }: PictureQuestion): Promise<boolean> {
  const stopWatching = onCardClosed(() => closeDialog('card'));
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
              text={text4ok}
              style={styles.button}
              textStyle={styles.buttonText}
              onPress={() => answer(true)}
            />
            <TextButton text="取消" size={15} tone="faint" style={styles.cancel} onPress={() => answer(false)} />
          </>
        }
      >
        <Illustration name={picture} />
        <Txt size={16} center style={styles.text}>
          {text}
        </Txt>
        {note ? (
          <Txt size={13} tone="muted" center style={styles.note}>
            {note}
          </Txt>
        ) : null}
      </DialogCard>
    ),
  }).finally(stopWatching);
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 35, paddingHorizontal: space.regular, paddingBottom: space.medium },
  text: { marginTop: space.regular, lineHeight: 25 },
  note: { marginTop: space.tiny },
  button: { width: 221, alignSelf: 'center', borderRadius: corners.small },
  buttonText: { fontSize: 17 },
  cancel: { alignSelf: 'center', marginVertical: space.regular },
});
