/*
 * Opens the fund password card when mounted and acts on its answer, while rendering nothing
 * itself. Both answers end the sign-in; a yes goes on to the passcode screen. If the overlay is
 * unmounted first, the card is closed and its answer no longer counts.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useBackControl } from '@/app/navigation/backControl';
import { beginJump, endSignIn, navigate } from '@/app/navigation/navigation';
import { TextButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { CardHead, DialogCard } from '@/ui/dialogs/DialogCard';
import { closeDialog, openDialog } from '@/ui/dialogs/dialogStack';
import { Disc } from '@/ui/pictures/Disc';
import { Txt } from '@/ui/text/Txt';
import { corners, space, tones } from '@/ui/tokens/look';

/** Asks a new member for a fund password, over the form that made him one. Every way back means "later". */
export function RegistSuccessOverlay() {
  useBackControl(endSignIn);

  useEffect(() => {
    // Belongs to this one run of the effect, so a late answer can tell that the overlay it was
    // meant for is gone.
    let isHere = true;
    void askForFundPassword().then((isWilling) => {
      if (!isHere) return;
      // Runs before the answer is looked at, since "later" ends the sign-in too, and before the
      // jump, which then starts from what lies beneath.
      endSignIn();
      if (!isWilling) return;
      beginJump();
      navigate('SetPasscode', { source: 'register' });
    });
    // The flag falls before the card is closed. In the other order, an answer given by the closing
    // could still end the sign-in.
    return () => {
      isHere = false;
      closeDialog('card');
    };
  }, []);
  return null;
}

/**
 * Closing without a button gives the value of otherwise, false, which is the same as pressing
 * "later".
 */
const askForFundPassword = () =>
  openDialog<boolean>({
    slot: 'card',
    label: '注册成功',
    duration: 200,
    otherwise: false,
    onTapOutside: 'close',
    render: (answer) => (
      <DialogCard width={286} style={styles.card} contentStyle={styles.content}>
        <CardHead style={styles.head} />
        <Disc icon="shield-check" color={tones.primary} size={50} style={styles.icon} />
        <Txt size={18} center>
          为了您账户的资金安全
        </Txt>
        <Txt size={13} tone="muted" center style={styles.note}>
          请在第一时间设置您的资金密码
        </Txt>
        <PrimaryButton text="去设置" style={styles.button} textStyle={styles.buttonText} onPress={() => answer(true)} />
        <TextButton text="暂不设置" size={15} tone="muted" style={styles.later} onPress={() => answer(false)} />
      </DialogCard>
    ),
  });

/**
 * The icon's margin of -25 is half the disc's size of 50, which pulls it halfway up over the
 * card's head.
 */
const styles = StyleSheet.create({
  card: { borderRadius: corners.tag },
  content: { alignItems: 'center' },
  head: { height: 88 },
  icon: { marginTop: -25, marginBottom: space.regular, borderWidth: 3, borderColor: tones.white, borderRadius: 28 },
  note: { marginTop: space.small },
  button: { width: 221, marginTop: space.medium },
  buttonText: { fontSize: 17 },
  later: { marginVertical: space.regular },
});
