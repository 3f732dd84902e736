import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { TabStrip } from '@/ui/controls/TabStrip';
import { space, surfaces } from '@/ui/tokens/look';
import { walletStores } from '../stores';

/** So many sub-categories share the row; more of them scroll. */
const IN_A_ROW = 4;
const CHIP_ROOM = 92;

/** The types on offer where there is a choice, and under them the currencies or wallets of the chosen one. */
export const WithdrawTypeTabs = observer(function WithdrawTypeTabs() {
  const { auth, withDraw } = useStores(walletStores);
  const { selectTypeIndex, selectType, selectCategoryIndex } = withDraw.params;
  const tabs = withDraw.processedData
    .filter(({ status }) => isOn(status))
    .map(({ id, name }) => ({ key: id, title: name }));
  const categories = (selectType?.subCategories ?? []).map(({ name = '' }, key) => ({ key, title: name }));
  const { length } = categories;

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
      {isOn(auth.user.isBindBank) && length > 0 ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.wide}
        >
          <View style={[styles.categories, length > IN_A_ROW && { width: length * CHIP_ROOM }]}>
            <ChoiceGrid
              look="chip"
              columns={length}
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
