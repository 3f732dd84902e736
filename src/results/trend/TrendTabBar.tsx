import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';

const TABS_IN_SIGHT = 5;

interface Props {
  labels: string[];
  activeIndex: number;
  onChange: (index: number) => void;
}

/** The pages of a chart. Where they are many, the one that shows is kept in the middle. */
export function TrendTabBar({ labels, activeIndex, onChange }: Props) {
  const width = useViewport().width / Math.min(TABS_IN_SIGHT, labels.length);
  const strip = useRef<ScrollView>(null);
  const first = Math.max(0, Math.min(activeIndex - 2, labels.length - TABS_IN_SIGHT));
  useEffect(() => strip.current?.scrollTo({ x: first * width }), [first, width]);

  return (
    <ScrollView ref={strip} horizontal role="tablist" showsHorizontalScrollIndicator={false} style={styles.bar}>
      {labels.map((label, place) => {
        const isChosen = place === activeIndex;
        return (
          <Press
            key={label}
            role="tab"
            aria-selected={isChosen}
            style={[styles.tab, isChosen && styles.chosen, { width }]}
            onPress={() => onChange(place)}
          >
            <Txt tone={isChosen ? 'white' : 'muted'} bold={isChosen} lines={1}>
              {label}
            </Txt>
          </Press>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: surfaces.line },
  tab: { height: 36, alignItems: 'center', justifyContent: 'center' },
  chosen: { backgroundColor: tones.primary },
});
