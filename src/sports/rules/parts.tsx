/*
 * Draws the tabs and the headings that both rules screens use. `RuleTabs` keeps no state: it keys
 * the options by their place, so `value` and `onChange` deal in indexes and two tabs may bear the
 * same title.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

const ITEMS_PER_ROW = 4;

interface TabsProps {
  titles: string[];
  /** A place among the titles. */
  value: number;
  /**
   * The caller must store the place and hand it back as `value`, or the choice doesn't move.
   */
  onChange: (place: number) => void;
}

/** Nothing where there are no titles. */
export function RuleTabs({ titles, ...choice }: TabsProps) {
  if (titles.length === 0) return null;
  return (
    <View style={styles.tabs}>
      <ChoiceGrid
        look="chip"
        columns={ITEMS_PER_ROW}
        options={titles.map((title, key) => ({ key, title }))}
        {...choice}
      />
    </View>
  );
}

export const RuleHeading = ({ text }: { text: string }) => (
  <Txt size={16} bold role="heading" style={styles.heading}>
    {text}
  </Txt>
);

const styles = StyleSheet.create({
  tabs: { padding: space.small, backgroundColor: surfaces.card },
  heading: { marginTop: space.regular, marginBottom: space.small, marginHorizontal: space.regular },
});
