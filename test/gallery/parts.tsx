import type { ReactNode } from 'react';
import { ScrollView, View, type ViewStyle } from 'react-native';
import { Txt } from '@/ui/text/Txt';

/** A page of cards that can be scrolled. */
export function Page({ children }: { children: ReactNode }) {
  return (
    <ScrollView style={{ flex: 1, backgroundColor: '#e8ecf4' }} contentContainerStyle={{ padding: 15, gap: 12 }}>
      {children}
    </ScrollView>
  );
}

export function Group({ title, children, style }: { title: string; children: ReactNode; style?: ViewStyle }) {
  return (
    <View style={{ backgroundColor: '#fff', borderRadius: 10, padding: 15, gap: 12 }}>
      <Txt size={13} bold tone="quiet">
        {title}
      </Txt>
      <View style={{ gap: 12, ...style }}>{children}</View>
    </View>
  );
}

export const across: ViewStyle = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' };
