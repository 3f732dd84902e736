import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { isPrice } from '@/sports/shared/prices';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { vorselBet } from '../slip/betStore';
import { BlinkingOdds } from './BlinkingOdds';
import { deepGreen } from './colours';

interface Props {
  gameId: string;
  odds: string;
  /** Before the price. */
  text?: string;
  /** For a screen reader: what the text alone doesn't say. */
  about: string;
  style: StyleProp<ViewStyle>;
  onPick: (gameId: string) => void;
}

/** A price to tap. Its props are plain values, so it is drawn again only when it has moved or is chosen. */
export const OddsButton = observer(function OddsButton({ gameId, odds, text, about, style, onPick }: Props) {
  const isSelected = computed(() => vorselBet.isChosen(gameId)).get();
  return (
    <Press
      label={[about, text, odds].filter(Boolean).join(' ')}
      chosen={isSelected}
      feedback={isPrice(odds) ? 'fade' : 'none'}
      hitSlop={0}
      style={[style, isSelected && styles.selected]}
      onPress={() => onPick(gameId)}
    >
      {text ? (
        <Txt size={12} figures lines={1} tone={isSelected ? 'white' : 'main'}>
          {text}
        </Txt>
      ) : null}
      <BlinkingOdds gameId={gameId} inputValue={odds} isSelected={isSelected} />
    </Press>
  );
});

const styles = StyleSheet.create({ selected: { backgroundColor: deepGreen } });
