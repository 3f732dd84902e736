import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { TextButton } from '@/ui/controls/buttons';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { useSpoken } from '@/ui/text/useSpoken';
import { space, surfaces } from '@/ui/tokens/look';
import { takeTrial } from './takeTrial';

/** Below the button of a form: links to the other ways in, and the error when the captcha couldn't be loaded. */
export const SignInLinks = observer(function SignInLinks({ children }: { children: ReactNode }) {
  const { InvitationError } = useStores().auth;
  useSpoken(InvitationError?.error);
  return (
    <>
      <View style={styles.links}>
        {children}
        <LinkSeparator />
        <FreeTryLink />
      </View>
      {InvitationError ? (
        <Txt size={13} tone="muted" center role="alert" style={styles.failure}>
          {InvitationError.error}
        </Txt>
      ) : null}
    </>
  );
});

/** A look around without an account. */
const FreeTryLink = observer(function FreeTryLink() {
  const { auth } = useStores();
  return (
    <View style={styles.trial}>
      {auth.pending4freeTry ? <Spinner /> : <TextButton text="免费试玩" size={15} tone="main" onPress={takeTrial} />}
    </View>
  );
});

export const LinkSeparator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  links: { marginTop: space.medium, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  failure: { marginTop: space.regular, marginHorizontal: space.regular },
  // As wide as its text, so that the spinner moves nothing.
  trial: { width: 62, height: 21, alignItems: 'center', justifyContent: 'center' },
  separator: { width: 1, height: 12, marginHorizontal: 18, backgroundColor: surfaces.arrow },
});
