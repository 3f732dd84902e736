/*
 * Lays a form out on a screen whose background and header share the card colour, with a cross at
 * the left of the header for closing. It keeps no state: title, closing and content come in as
 * props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { surfaces, tones } from '@/ui/tokens/look';

interface Props {
  title: string;
  onClose: () => void;
  /**
   * A function that returns the element, not the element itself; it goes on to `PageHeader`
   * unchanged, also when it is missing.
   */
  headerRight?: () => ReactNode;
  children: ReactNode;
}

/** The white paper that the forms of login and registration stand on. */
export function SignInFrame({ title, onClose, headerRight, children }: Props) {
  return (
    <Screen
      backgroundColor={surfaces.card}
      style={styles.paper}
      header={
        <View style={styles.header}>
          <PageHeader
            headerTitle={title}
            headerTintColor={tones.main}
            backgroundColor={surfaces.card}
            headerLeft={() => <HeaderIcon label="关闭" icon="x" color={tones.main} onPress={onClose} />}
            headerRight={headerRight}
          />
        </View>
      }
    >
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  paper: { flexGrow: 1 },
  header: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: surfaces.line },
});
