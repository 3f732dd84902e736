import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

/** The title of a white block, with a control at its right end. */
export const SectionHead = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.head}>
    <Txt size={15} bold role="heading">
      {title}
    </Txt>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
});
