import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { SCROLL_END, surfaces } from '@/ui/tokens/look';

interface Props<Category extends { id: number; name: string }> {
  categories: readonly Category[];
  /** The id of the chosen one. */
  value: number;
  onChange: (category: Category) => void;
  children: ReactNode;
}

/** Categories in a column at the left, and beside it what the chosen one holds. */
export function CategoryPanel<Category extends { id: number; name: string }>({
  categories,
  value,
  onChange,
  children,
}: Props<Category>) {
  const { width } = useViewport();
  return (
    <View style={styles.panel}>
      <ScrollView
        role="tablist"
        showsVerticalScrollIndicator={false}
        style={[styles.column, { width: width / 4 }]}
        contentContainerStyle={styles.categories}
      >
        {categories.map((category) => {
          const isChosen = category.id === value;
          return (
            <Press
              key={category.id}
              role="tab"
              aria-selected={isChosen}
              feedback="tint"
              style={[styles.category, isChosen && styles.chosen]}
              onPress={() => onChange(category)}
            >
              <Txt tone="muted" bold={isChosen} lines={1} style={isChosen && styles.chosenText}>
                {category.name}
              </Txt>
            </Press>
          );
        })}
      </ScrollView>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/** Of the tiles beside the categories. */
export const tilesStyle = { paddingTop: 8, paddingHorizontal: 4, paddingBottom: SCROLL_END };

const CHOSEN = '#d02418';

const styles = StyleSheet.create({
  panel: { flex: 1, flexDirection: 'row', backgroundColor: surfaces.card },
  column: { flexGrow: 0, backgroundColor: surfaces.page },
  categories: { paddingBottom: SCROLL_END },
  category: { height: 44, paddingHorizontal: 3, alignItems: 'center', justifyContent: 'center' },
  chosen: { paddingLeft: 0, borderLeftWidth: 3, borderLeftColor: CHOSEN, backgroundColor: surfaces.card },
  chosenText: { color: CHOSEN },
  content: { flex: 1 },
});
