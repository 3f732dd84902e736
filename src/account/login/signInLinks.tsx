/*
 * Holds the link that starts a trial and the thin line that stands between links. While
 * `auth.pending4freeTry` is set, a spinner replaces the link, so there is nothing to tap a second
 * time.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { TextButton } from '@/ui/buttons';
import { surfaces } from '@/ui/look';
import { Spinner } from '@/ui/Spinner';
import { takeTrial } from './signIn';

/** A look around without an account. */
export const FreeTryLink = observer(function FreeTryLink() {
  const { auth } = useStores();
  return (
    <View style={styles.trial}>
      {auth.pending4freeTry ? <Spinner /> : <TextButton text="免费试玩" size={15} tone="main" onPress={takeTrial} />}
    </View>
  );
});

/**
 * The margins of 18 on both sides and the line itself put 37 between two links.
 */
export const LinkSeparator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  // As wide as its text, so that the spinner moves nothing.
  trial: { width: 62, height: 21, alignItems: 'center', justifyContent: 'center' },
  separator: { width: 1, height: 12, marginHorizontal: 18, backgroundColor: surfaces.arrow },
});
