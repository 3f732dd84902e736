/*
 * Explains the bets on one sport at a time with texts from `sportsRulesData`, while the sports to
 * choose from are the lobby's. The sport's `engName` finds its rule types, their names become the
 * tabs, and `Section` draws the content of the tab on show. The screen keeps the chosen sport and
 * the tab's place, and a choice from the sheet sets both.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { homeStores } from '@/home/stores';
import { TextButton } from '@/ui/controls/buttons';
import { showChoices } from '@/ui/dialogs/sheet';
import { NumberedLines, RuleFold } from '@/ui/lists/NumberedLines';
import { Card } from '@/ui/screen/Card';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space } from '@/ui/tokens/look';
import { RuleHeading, RuleTabs } from './parts';
import { type RuleSection, sportsRulesData } from './sportsRulesData';

/** The explanations that come with the client. Only the list of sports is the server's. */
export const SportsRulesScreen = observer(function SportsRulesScreen() {
  const { lobby } = useStores(homeStores);
  // The route's sport is just the first value: later params don't replace what was chosen here.
  const [chosenSport, setSport] = useState(useParams('SportsRules').ballType);
  const [place, setPlace] = useState(0);
  // `void` drops the promise, as an effect may return nothing but a cleanup function.
  useEffect(() => void lobby.loadSportGames(), [lobby]);

  // Without a choice it is the lobby's first sport. While that list is empty there is none, and
  // `Screen` gets the state of the lobby's sports instead.
  const sport = chosenSport ?? lobby.sportGames[0];
  // An `engName` without an entry gives an empty list: no tabs and no sections, but no error
  // either.
  const ruleTypes = sportsRulesData.gamesPlayed[sport?.engName ?? ''] ?? [];

  async function chooseSport() {
    const sports = lobby.sportGames;
    const options = sports.map(({ id, name }) => ({ key: id, title: name }));
    const id = await showChoices({ title: '选择类型', options, value: sport?.id });
    if (id === undefined) return;
    setSport(sports.find((one) => one.id === id));
    // The sports differ in their number of types. Place 5 exists for football but not for
    // basketball, which has one type, and would leave the page blank.
    setPlace(0);
  }

  const filter = () => <TextButton text="筛选" size={15} tone="white" onPress={chooseSport} />;
  // The sections are keyed by sport and place because titles such as "一般规则" recur. Under an equal
  // key React would keep the old components with whatever state they hold.
  return (
    <Screen
      header={<PageHeader headerTitle={sport?.name} headerRight={filter} />}
      state={sport ? undefined : lobby.sports.inPlace}
      onRetry={() => lobby.loadSportGames()}
    >
      <RuleTabs
        titles={ruleTypes[0]?.name ? ruleTypes.map(({ name }) => name) : []}
        value={place}
        onChange={setPlace}
      />
      <View key={`${sport?.id}.${place}`} style={styles.sections}>
        {ruleTypes[place]?.content.map((section) => (
          <Section key={section.title} {...section} />
        ))}
      </View>
    </Screen>
  );
});

const number = (count: number) => `${count}.`;
const subNumber = (count: number) => `(${count}).`;

function Section({ title, second }: RuleSection) {
  // Cards have no fold, so their lines are in view at once. Mapping to `text` alone is what drops
  // the sub-lines.
  if (!title) {
    return second.map(({ secondTitile, list }) => (
      <Card key={secondTitile} style={styles.box}>
        <Txt size={15} bold>
          {secondTitile}
        </Txt>
        <NumberedLines lines={list.map(({ text }) => ({ text }))} number={number} />
      </Card>
    ));
  }
  return (
    <>
      <RuleHeading text={title} />
      <View style={styles.folds}>
        {second.map(({ secondTitile, list }) => (
          <RuleFold
            key={secondTitile}
            title={secondTitile}
            lines={list}
            {...{ number, subNumber }}
            style={styles.fold}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sections: { paddingBottom: space.regular },
  box: { gap: space.small, marginTop: space.small },
  folds: { gap: space.small, marginHorizontal: space.regular },
  fold: { borderRadius: corners.card },
});
