/*
 * Shows the platform's rules of one sport, which `HelpPagesScreen` takes from the `sportPlayRule`
 * pages and passes to the function inside it. `rulesOnShow` cuts them into tabs and blocks, and a
 * block is drawn as a heading with folded items under it. The screen itself holds nothing but the
 * index of the pressed tab; the rest follows from the rules and the selected item.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { HelpPagesScreen } from '@/lottery/play/help/HelpPagesScreen';
import { RuleFold } from '@/ui/lists/NumberedLines';
import { space } from '@/ui/tokens/look';
import { RuleHeading, RuleTabs } from './parts';
import { type PlayRuleNode, rulesOnShow } from './sportPlayRuleStore';
import { sportRuleStores } from './stores';

/** The platform's rules of a sport; the title changes to another one. */
export const SportPlayRuleScreen = observer(function SportPlayRuleScreen() {
  const pages = useStores(sportRuleStores).sportPlayRule;
  const { ballType } = useParams('SportPlayRule');
  const { bottom } = useSafeAreaInsets();
  const [activeIndex, setActiveIndex] = useState(0);

  return (
    <HelpPagesScreen pages={pages} item={ballType && { id: ballType.id, name: ballType.name ?? '' }}>
      {(rules) => {
        // The index outlives a change of sport, since nothing here resets it. `active` is the
        // index made to fit: 4 with three tabs becomes 0. That is why the tabs and the key below
        // go by `active`.
        const { tabs, active, isByTab, blocks } = rulesOnShow(rules, pages.selectedItem?.id, activeIndex);
        // A new key mounts a new `ScrollView`, so another football tab opens at its top and not at
        // the offset of the last one.
        return (
          <>
            <RuleTabs titles={tabs.map(({ text = '' }) => text)} value={active} onChange={setActiveIndex} />
            <ScrollView
              key={isByTab ? active : 'all'}
              contentContainerStyle={{ paddingBottom: bottom + space.regular }}
            >
              {blocks.map((block, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: texts may be empty or alike
                <Block key={place} block={block} />
              ))}
            </ScrollView>
          </>
        );
      }}
    </HelpPagesScreen>
  );
});

/**
 * A block without a text gets a gap for a heading, which still sets its items apart from those
 * above.
 */
const Block = ({ block }: { block: PlayRuleNode }) => (
  <>
    {block.text ? <RuleHeading text={block.text} /> : <View style={styles.gap} />}
    <View style={styles.items}>
      {block.list?.map(({ text = '', list }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: titles may be alike
        <RuleFold key={place} title={text} lines={list} number={(count) => `${count}.  `} startsOpen={false} />
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({ gap: { height: space.small }, items: { gap: StyleSheet.hairlineWidth } });
