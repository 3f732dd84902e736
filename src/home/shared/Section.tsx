import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space, surfaces } from '@/ui/look';
import { Txt } from '@/ui/Txt';

/** A white block under a title. */
export function Section({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      {title ? (
        <Txt role="heading" size={15} bold style={styles.title}>
          {title}
        </Txt>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: space.small, backgroundColor: surfaces.card },
  title: { marginTop: space.regular, marginHorizontal: space.regular },
});
