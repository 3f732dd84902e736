import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { getNumsBySymbol } from '@/lottery/engine/flatHelpers';
import type { FlatPicks } from '@/lottery/engine/flatPicks';
import type { FlatOption } from '@/lottery/engine/types';
import { lotteryStores } from '@/lottery/stores';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { showToast } from '@/ui/dialogs/toast';
import { Tag } from '@/ui/text/Tag';
import { space, surfaces } from '@/ui/tokens/look';
import { getSixNumColor, waveColours } from '@/ui/tokens/palette';
import type { OptionFace } from './faces';
import { getFlatLayoutByName } from './getLayoutByName';
import { OptionGrid } from './OptionGrid';

interface Props {
  picks: FlatPicks;
  /** 6 or 8; the balls of Mark Six have colours. */
  category: number | string;
  hideHexiaoTags?: boolean;
}

/** Picks in a group of a flat lottery. */
export const FlatPicker = observer(function FlatPicker({ picks, category, hideHexiaoTags }: Props) {
  const { flat } = useStores(lotteryStores).lottery;
  const group = picks.layout;
  if (!group) return null;
  const { look, max } = getFlatLayoutByName(group.name);
  const isMarkSix = Number(category) === 8;

  function press(option: FlatOption | undefined) {
    if (!option) return;
    const cap = picks.limit || max;
    const picked = group?.method.filter(({ selected }) => selected).length;
    // Where one pick is the limit, the new one takes its place.
    if (cap > 1 && !option.selected && picked === cap) {
      const tooMany = look === 'zodiacs' ? `最多只能${cap}个生肖` : `最多选${cap}个球`;
      showToast(picks.limit ? `最多只能选取${cap}个` : tooMany);
    } else {
      picks.toggleSelected(option);
    }
  }

  function faceOf({ label, maxOdds }: FlatOption): OptionFace {
    switch (look) {
      case 'balls':
      case 'sums':
        return {
          text: label,
          color: isMarkSix ? getSixNumColor[label] : undefined,
          odds: look === 'sums' ? maxOdds : undefined,
        };
      case 'symbols':
      case 'zodiacs':
        return {
          text: label,
          odds: maxOdds,
          numbers: getNumsBySymbol(flat.mapping, label),
          colouredNumbers: look === 'symbols',
        };
      default:
        return { text: label, odds: maxOdds, color: colourIn(label) };
    }
  }

  const isBall = look === 'balls' || look === 'sums';
  const grid = (options: FlatOption[]) => (
    <OptionGrid
      look={isBall ? 'ball' : 'box'}
      columns={look === 'balls' ? 5 : look === 'sums' ? 6 : 3}
      options={options.map(faceOf)}
      isChosen={(place) => Boolean(options[place]?.selected)}
      onPress={(place) => press(options[place])}
    />
  );

  return (
    <View key={group.name}>
      {look === 'zodiacs' && !hideHexiaoTags ? <ZodiacTags picks={picks} /> : null}
      {look === 'groups' ? (
        group.method.map((row) => (
          <View key={row.label} style={styles.block}>
            <Tag text={row.label} tone="muted" style={styles.tag} />
            {grid(row.method ?? [])}
          </View>
        ))
      ) : (
        <View style={styles.block}>{grid(group.method)}</View>
      )}
    </View>
  );
});

const COLOURS = { 红: waveColours.red, 绿: waveColours.green, 蓝: waveColours.blue };

const colourIn = (label: string) => Object.entries(COLOURS).findLast(([word]) => label.includes(word))?.[1];

/** Sets of zodiacs to pick at once; 单 and 双 go by the first number of each. */
const TAGS: Record<string, string | { rest: 0 | 1 }> = {
  野兽: '鼠虎兔龙蛇猴',
  家禽: '牛马羊鸡狗猪',
  单: { rest: 1 },
  双: { rest: 0 },
  前肖: '鼠牛虎兔龙蛇',
  后肖: '马羊猴鸡狗猪',
  天肖: '牛兔龙马猴猪',
  地肖: '鼠虎蛇羊鸡狗',
};
const tagOptions = Object.keys(TAGS).map((tag) => ({ key: tag, title: tag }));

const ZodiacTags = observer(function ZodiacTags({ picks }: { picks: FlatPicks }) {
  const { mapping } = useStores(lotteryStores).lottery.flat;
  const [chosen, setChosen] = useState<string>();

  function choose(tag: string) {
    const set = TAGS[tag];
    const isIn = ({ label }: FlatOption) =>
      typeof set === 'object' ? Number(getNumsBySymbol(mapping, label)[0]) % 2 === set.rest : set?.includes(label);
    picks.select((picks.layout?.method ?? []).filter(isIn));
    setChosen(tag);
  }

  return (
    <View style={styles.tags}>
      <ChoiceGrid look="chip" columns={4} options={tagOptions} value={chosen} onChange={choose} />
    </View>
  );
});

const styles = StyleSheet.create({
  block: { marginBottom: 8, paddingVertical: space.tiny, paddingHorizontal: 8, backgroundColor: surfaces.card },
  tag: { margin: space.tiny },
  tags: { padding: space.regular, paddingBottom: space.small, backgroundColor: surfaces.card },
});
