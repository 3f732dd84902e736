import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { outOfReach } from '@/platform/focus';
import { SearchBox } from '@/ui/fields/SearchBox';
import { space, surfaces } from '@/ui/tokens/look';

const HEIGHT = 60;

/** Finds saved plays by what they are called. While they are edited it folds away. */
export const SavedPlaySearchBar = observer(function SavedPlaySearchBar() {
  const { savedPlays, savedPlaysEditor } = useStores(lotteryStores).lottery.flat;
  const { isEditingCollections } = savedPlaysEditor;
  const [height] = useState(() => new Animated.Value(isEditingCollections ? 0 : HEIGHT));
  useEffect(() => {
    const toValue = isEditingCollections ? 0 : HEIGHT;
    const easing = Easing.bezier(0.4, 0, 0.2, 1);
    const folding = Animated.timing(height, { toValue, duration: 500, easing, useNativeDriver: false });
    folding.start();
    return () => folding.stop();
  }, [height, isEditingCollections]);

  return (
    <Animated.View style={[styles.bar, { height }]} {...outOfReach(isEditingCollections)}>
      <View style={styles.row}>
        <SearchBox
          placeholder="搜索收藏玩法"
          value={savedPlays.keywords}
          onChange={savedPlays.updateKeywords}
          onClear={() => savedPlays.checkOnly([])}
        />
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  row: {
    height: HEIGHT - space.small,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
});
