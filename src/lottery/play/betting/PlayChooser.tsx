import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { playsOf } from '@/lottery/engine/deepHelpers';
import { positionLabel } from '@/lottery/engine/positions';
import { lotteryStores } from '@/lottery/stores';
import { useViewport } from '@/platform/viewport';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

/** All plays of the deep lottery, over the whole window. Settles when it has closed. */
export const showPlayChooser = () =>
  openDialog<void>({
    slot: 'sheet',
    place: 'foot',
    label: '全部玩法',
    otherwise: undefined,
    onTapOutside: 'close',
    ignoresKeys: true,
    render: (answer) => <PlayChooser onClose={() => answer()} />,
  });

/** A type shows its first play at once; with a play the choice is made. */
const PlayChooser = observer(function PlayChooser({ onClose }: { onClose: () => unknown }) {
  const { deep } = useStores(lotteryStores).lottery;
  const { types, type, layout, summary } = deep;
  const { height } = useViewport();
  const { bottom } = useSafeAreaInsets();

  function chooseType(name: string) {
    const chosen = types.find((one) => one.name === name);
    if (chosen && chosen !== type) deep.changeType(chosen);
  }

  function choosePlay(name: string) {
    const play = type && playsOf(type).find((one) => one.name === name);
    if (play && name !== layout?.name) deep.changeLayout(play);
    onClose();
  }

  return (
    <View style={[styles.page, { height }]}>
      <PageHeader
        headerTitle="全部玩法"
        headerLeft={null}
        headerRight={() => <HeaderIcon label="关闭" icon="x" onPress={onClose} />}
      />
      <View style={styles.types}>
        <ChoiceGrid
          columns={4}
          options={types.map(({ name, label }) => ({ key: name, title: label }))}
          value={type?.name}
          onChange={chooseType}
        />
      </View>
      <ScrollView
        style={styles.plays}
        contentContainerStyle={[styles.groups, { paddingBottom: space.regular + bottom }]}
      >
        {type?.detail.map((group) => (
          <View key={group.label} style={styles.group}>
            <Txt size={15} bold>
              {group.label}
            </Txt>
            <ChoiceGrid
              look="outline"
              options={group.method.map(({ name, label }) => ({
                key: name,
                title: positionLabel(label, summary.gameEnName),
              }))}
              value={layout?.name}
              onChange={choosePlay}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: surfaces.page },
  types: { padding: space.regular },
  plays: { flex: 1, backgroundColor: surfaces.card },
  groups: { padding: space.regular, gap: space.medium },
  group: { gap: space.small },
});
