/*
 * Lets a member change his nickname: the text is held locally, checked when he confirms, and only
 * then sent through the auth store. A broken rule shows under the field, a failed request is told
 * by tellFailedChange, and success leads back to the member centre.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LOADING_STATUS } from '@/app/lib/appConstants';
import { useStores } from '@/app/lib/stores';
import { NICKNAME } from '@/app/lib/validators';
import { currentRouteName, navigate } from '@/app/navigation/navigation';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { TextField } from '@/ui/fields/TextField';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

export const EditNicknameScreen = observer(function EditNicknameScreen() {
  const { auth } = useStores();
  // The stored name is only the starting value; a later change in the store doesn't overwrite what
  // is being typed.
  const [nickname, setNickname] = useState(auth.user.nickname ?? '');
  const [isInvalid, setInvalid] = useState(false);

  async function save() {
    const { isValid } = NICKNAME.validateNickname(nickname);
    // Set on every attempt, in both directions, so a corrected name loses its error. Typing alone
    // doesn't touch it: the message stays until the next press.
    setInvalid(!isValid);
    if (!isValid) return;
    const result = await auth.updateUserNickname({ nickname });
    // Returning here keeps the screen open with the typed name, ready for another try.
    if (!result.ok) return tellFailedChange(result);
    showToast('设置成功');
    // The request may outlast the visit, so it navigates only if this screen is still the current
    // one.
    if (currentRouteName() === 'EditNickname') navigate('Member');
  }

  // An empty name is held back by the disabled button and the length by maxLength; the kind of
  // characters is judged on save.
  return (
    <Screen title="昵称设置">
      <Txt size={13} tone="muted" style={styles.lead}>
        给自己取一个喜欢的昵称吧！
      </Txt>
      <View style={[styles.form, isInvalid && styles.withError]}>
        <TextField
          label="昵称"
          placeholder="请输入1-8个字元"
          maxLength={8}
          returnKeyType="done"
          error={isInvalid ? '最多输入8个中文,字母, 数字' : undefined}
          value={nickname}
          onChange={setNickname}
        />
      </View>
      <PrimaryButton
        text="确认"
        textStyle={styles.buttonText}
        disabled={nickname === ''}
        loading={auth.updateUserNicknameStatus === LOADING_STATUS.LOADING}
        style={styles.button}
        onPress={save}
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  lead: { margin: space.regular, marginBottom: space.small },
  form: { paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  withError: { paddingBottom: space.small },
  button: { width: 'auto', margin: space.regular, marginTop: space.large },
  buttonText: { fontWeight: '600' },
});
