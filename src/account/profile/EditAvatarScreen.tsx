/*
 * Lets a signed-in member pick one of the offered pictures and saves the choice. The list and both
 * loading states live in the auth store, while the pick stays in the component until it is saved.
 * A successful save leads back to the member centre; a failed one is told and keeps the screen and
 * the pick as they are.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LOADING_STATUS } from '@/app/lib/appConstants';
import { useStores } from '@/app/lib/stores';
import { currentRouteName, navigate } from '@/app/navigation/navigation';
import { SignedIn } from '@/app/session/SignedIn';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { useViewport } from '@/platform/viewport';
import { Avatar } from '@/promotions/vip/Avatar';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showToast } from '@/ui/dialogs/toast';
import { Screen } from '@/ui/screen/Screen';
import { space, tones } from '@/ui/tokens/look';

const COLUMNS = 5;
/**
 * NONE counts as loading because the request starts in an effect, after the first render;
 * otherwise an empty grid would show for a moment.
 */
const STATES = {
  [LOADING_STATUS.NONE]: 'loading',
  [LOADING_STATUS.LOADING]: 'loading',
  [LOADING_STATUS.SUCCESS]: undefined,
  [LOADING_STATUS.FAILED]: 'failed',
} as const;

/** One of the pictures that the platform offers. */
export const EditAvatarScreen = () => (
  <SignedIn title="头像设置">
    <EditAvatar />
  </SignedIn>
);

const EditAvatar = observer(function EditAvatar() {
  const { auth } = useStores();
  const { list, loadingStatus } = auth.userPictures;
  const [picked, setPicked] = useState<number>();
  // Until something is picked, the current picture is the chosen one. If it isn't in the list,
  // indexOf gives -1: nothing is ringed and the button stays disabled. The ?? matters, since place
  // 0 is a valid pick.
  const chosen = picked ?? list.indexOf(auth.user.userPic ?? '');
  // The 125 is the grid's padding of 12.5 on both sides plus a margin of 10 on both sides of five
  // pictures: 25 + 100. A width of 375 leaves 250, so 50 for each. Change it together with the
  // styles or COLUMNS.
  const size = (useViewport().width - 125) / COLUMNS;
  useEffect(() => void auth.getUserPictures(), [auth]);

  async function save() {
    // What is sent is the place in the list, counted from 0, not the address. The list must
    // therefore keep the order in which it came.
    const result = await auth.updateUserPicture({ head: chosen });
    if (!result.ok) return tellFailedChange(result);
    showToast('设置成功');
    // Whoever has left during the request isn't pulled away from where he is now.
    if (currentRouteName() === 'EditAvatar') navigate('Member');
  }

  return (
    <Screen title="头像设置" state={STATES[loadingStatus]} onRetry={auth.getUserPictures}>
      <View style={styles.grid}>
        {list.map((address, place) => (
          <Avatar
            key={address}
            avatar={address}
            size={size}
            label={`头像${place + 1}`}
            chosen={place === chosen}
            style={[styles.avatar, place === chosen && styles.chosen]}
            onPress={() => setPicked(place)}
          />
        ))}
      </View>
      <PrimaryButton
        text="确认"
        textStyle={styles.buttonText}
        disabled={chosen < 0}
        loading={auth.updateUserPictureStatus === LOADING_STATUS.LOADING}
        style={styles.button}
        onPress={save}
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12.5, paddingVertical: space.small },
  // The ring lies around the picture, so that choosing moves nothing.
  avatar: { margin: 10 },
  chosen: { outlineWidth: 2.5, outlineStyle: 'solid', outlineColor: tones.primary },
  button: { width: 'auto', margin: space.regular },
  buttonText: { fontWeight: '600' },
});
