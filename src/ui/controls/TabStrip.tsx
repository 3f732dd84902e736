import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Dot } from '@/ui/text/Badge';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';
import type { Option } from './option';
import { Press } from './Press';
import { useChosenInView } from './useChosenInView';

export interface TabStripProps<Key extends string | number> {
  tabs: readonly Option<Key>[];
  value: Key;
  onChange: (key: Key) => unknown;
  /** A tap on the chosen tab is reported too. */
  reportsChosen?: boolean;
  /** `header`: white on the red of a header. */
  look?: 'page' | 'header';
  /** Of each tab at least. */
  tabWidth?: number;
  /** Little room between them, so that all of a handful are in view. */
  tight?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Tabs side by side: equal parts of the width, or a strip that scrolls when there are many. */
export function TabStrip<Key extends string | number>({
  tabs,
  value,
  onChange,
  reportsChosen,
  look = 'page',
  tabWidth,
  tight,
  style,
}: TabStripProps<Key>) {
  const { strip, onTabLayout } = useChosenInView(value);
  const onRed = look === 'header';
  const hasNotes = tabs.some(({ note }) => note);

  return (
    <View style={[!onRed && styles.page, style]}>
      <ScrollView
        {...strip}
        horizontal
        role="tablist"
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.tabs}
      >
        {tabs.map(({ key, title, note, dot }) => {
          const chosen = key === value;
          return (
            <Press
              key={key}
              role="tab"
              aria-selected={chosen}
              feedback="none"
              style={[
                styles.tab,
                hasNotes && styles.twoLines,
                onRed && styles.onRed,
                tight && styles.tight,
                { minWidth: tabWidth },
              ]}
              onLayout={onTabLayout(key)}
              onPress={() => (chosen && !reportsChosen ? undefined : onChange(key))}
            >
              <Txt
                size={onRed ? 16 : 15}
                bold={chosen}
                tone={onRed ? 'white' : chosen ? 'primary' : 'main'}
                lines={1}
                style={onRed && !chosen && styles.pale}
              >
                {title}
              </Txt>
              {note ? (
                <Txt size={12} tone={onRed ? 'white' : chosen ? 'primary' : 'muted'} figures lines={1}>
                  {note}
                </Txt>
              ) : null}
              {dot ? <Dot style={styles.dot} /> : null}
              {chosen ? <View style={[styles.bar, onRed && styles.whiteBar]} /> : null}
            </Press>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  // In a header it would grow beyond its tabs.
  strip: { flexGrow: 0 },
  tabs: { flexGrow: 1 },
  tab: { flexGrow: 1, height: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  // The bar keeps clear of the note.
  twoLines: { height: 52, paddingBottom: 4 },
  tight: { paddingHorizontal: 5 },
  onRed: { paddingHorizontal: 10 },
  dot: { position: 'absolute', top: 12, right: 6 },
  bar: { position: 'absolute', bottom: 0, width: 24, height: 3, borderRadius: 1.5, backgroundColor: tones.primary },
  pale: { opacity: 0.9 },
  whiteBar: { bottom: 3, height: 2, backgroundColor: tones.white },
});
