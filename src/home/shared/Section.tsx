/*
 * Stacks an optional heading and the given children on a card-coloured block.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

/** A white block under a title. */
export function Section({ title, children }: { title?: string; children: ReactNode }) {
  // An empty title counts as a missing one: no heading is drawn, and its margins go with it.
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

/**
 * The title has no bottom margin, so children bring their own gap.
 */
const styles = StyleSheet.create({
  section: { marginTop: space.small, backgroundColor: surfaces.card },
  title: { marginTop: space.regular, marginHorizontal: space.regular },
});
