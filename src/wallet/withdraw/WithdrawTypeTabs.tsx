import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { useViewport } from '@/platform/viewport';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { TabStrip } from '@/ui/controls/TabStrip';
import { space, surfaces } from '@/ui/tokens/look';
import { walletStores } from '../stores';

/** So many sub-categories share the row, if their names fit; more of them scroll. */
const IN_A_ROW = 4;
/** Narrow enough for the next one to peek in. */
const SCROLLING_CHIP = 80;
const GAP = 8;

/** Chips are equally wide: as the longest name needs it. */
function roomFor(names: string[]) {
  const least = names.length > IN_A_ROW ? SCROLLING_CHIP : 0;
  const chip = Math.max(least, ...names.map((name) => 8 + 14 * name.length));
  return names.length * (chip + GAP) - GAP + 2 * space.regular;
}

/** The types on offer where there is a choice, and under them the currencies or wallets of the chosen one. */
export const WithdrawTypeTabs = observer(function WithdrawTypeTabs() {
  const { auth, withDraw } = useStores(walletStores);
  const { selectTypeIndex, selectType, selectCategoryIndex } = withDraw.params;
  const tabs = withDraw.processedData
    .filter(({ status }) => isOn(status))
    .map(({ id, name }) => ({ key: id, title: name }));
  const categories = (selectType?.subCategories ?? []).map(({ name = '' }, key) => ({ key, title: name }));
  const { width } = useViewport();
  const needed = roomFor(categories.map(({ title }) => title));

  return (
    <View>
      {tabs.length > 1 ? (
        <TabStrip
          tight
          tabs={tabs}
          value={selectTypeIndex}
          onChange={(id) => withDraw.updateParams({ selectTypeIndex: id })}
        />
      ) : null}
      {isOn(auth.user.isBindBank) && categories.length > 0 ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.wide}
        >
          <View style={[styles.categories, needed > width && { width: needed }]}>
            <ChoiceGrid
              look="chip"
              columns={categories.length}
              options={categories}
              value={selectCategoryIndex ?? undefined}
              onChange={(place) => withDraw.updateParams({ selectCategoryIndex: place })}
            />
          </View>
        </ScrollView>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { backgroundColor: surfaces.card },
  wide: { flexGrow: 1 },
  categories: { flexGrow: 1, paddingVertical: space.small, paddingHorizontal: space.regular },
});
