import { StyleSheet, View } from 'react-native';
import { SIDE_MARKETS } from '@/sports/shared/sideMarkets';
import { Txt } from '@/ui/text/Txt';
import { corners } from '@/ui/tokens/look';
import { cornerBlue } from './colours';

/** Marks a match in which corners or cards are counted in place of goals. */
export function SideMarketTag({ gameType = '' }: { gameType?: string }) {
  if (!SIDE_MARKETS.includes(gameType)) return null;
  return (
    <View style={styles.tag}>
      <Txt size={12} tone="white">
        {gameType}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { paddingHorizontal: 6, paddingVertical: 1, borderRadius: corners.tag, backgroundColor: cornerBlue },
});
