/*
 * Shows the running wage period of the chosen wage type: its dates, expected wage, three figures
 * and the subordinates who count towards it. The data lives in the `AgentSalaryDetails` store and
 * outlasts the screen, so a return shows the last figures while they are loaded anew. Choosing a
 * type in the header popover goes through `setSelectType`, which starts the next load. Two buttons
 * lead to the wage levels and the history of the same type.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/app/lib/asList';
import type { Figure } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { SignedIn } from '@/app/session/SignedIn';
import { tellRefusal } from '@/app/session/tellRefusal';
import { useViewport } from '@/platform/viewport';
import { OutlineButton } from '@/ui/controls/buttons';
import { hinted } from '@/ui/dialogs/hinted';
import { showPopover } from '@/ui/dialogs/popover';
import { showToast } from '@/ui/dialogs/toast';
import { type Column, Table } from '@/ui/lists/Table';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import type { WagePeriod } from '../records';
import { FigureCell, NOT_YET } from '../shared/FigureCell';
import { FilterIcon } from '../shared/filterPanel';
import { SectionHead } from '../shared/SectionHead';
import { agentStores } from '../stores';
import { periodText } from './wages';

const TITLE = '代理工资详情';

const COLUMNS: Column<NonNullable<WagePeriod['wageDetails']>[number]>[] = [
  { title: '直接下级', cell: (row) => row.userName, lines: 1 },
  { title: '有效投注', cell: (row) => row.betAmount },
  { title: '有效人数', cell: (row) => row.userCount },
];

export const AgentSalaryDetailsScreen = () => (
  <SignedIn title={TITLE}>
    <SalaryDetails />
  </SignedIn>
);

const SalaryDetails = observer(function SalaryDetails() {
  const { AgentSalaryDetails: store } = useStores(agentStores);
  const { selectedType, curWageDetail, hasFailed } = store;
  const { type, typeName = '' } = selectedType;
  // Until the record arrives these are all undefined; `figure` below turns that into a
  // placeholder.
  const { status, wageAmount, betAmount, userCount, percent, wageDetails } = curWageDetail ?? {};
  // The diameter is half the window width, and the corner radius half of that: a width of 390
  // gives a ring of 195 with a radius of 97.5.
  const ring = useViewport().width / 2;

  // Both requests start together. On a first visit the period is asked for without a type, and the
  // server answers for its first, the same one that the store selects when the types arrive. Later
  // visits keep the chosen type and skip the types request. The retry button uses this too.
  const load = useCallback(() => Promise.all([store.getWageType(), store.getCurWageDetail()]), [store]);
  useEffect(() => void load(), [load]);

  // Offers the wage types in a popover. With a type already selected, `getWageType` succeeds
  // without a request, so the popover opens straight away.
  async function chooseType() {
    // Taken before the wait: if the user has moved on by the time the types arrive, no popover may
    // open.
    const isOnTop = watchTop();
    const types = await hinted(store.getWageType());
    if (!types.ok || !isOnTop()) return tellRefusal(types);
    // An empty list also leaves no type selected, so the next press asks the server again.
    if (store.wageType.length === 0) return showToast('暂无数据');
    // Each action carries its whole entry, as `setSelectType` needs the name as well as the type.
    // The selected type is read from the store, because the `type` of this render may be older
    // than the load just awaited.
    const chosen = await showPopover({
      actions: store.wageType.map((entry) => ({ text: entry.typeName, entry })),
      renderItem: ({ text, entry }) => (
        <Txt size={15} tone={entry.type === store.selectedType.type ? 'primary' : 'main'} center lines={1}>
          {text}
        </Txt>
      ),
    });
    // Undefined when the popover is closed without a choice; the current period then stays.
    if (chosen) void store.setSelectType(chosen.entry);
  }

  // Tells a figure that has not arrived from one the server left out: the first shows `NOT_YET`,
  // the second goes on as undefined.
  const figure = (value?: Figure) => (curWageDetail ? value : NOT_YET);
  // Shown only while the table has no rows, so a failed reload of the same type leaves the old
  // rows standing. Failure is tested first, because an earlier record may still be there; an empty
  // record `{}` counts as arrived and shows the empty view, not the spinner.
  const noRows = hasFailed ? <FailedView onRetry={load} /> : curWageDetail ? <EmptyView /> : <LoadingView />;

  // Wages of more than nine characters get a smaller size in the ring: 1234567.89 has ten and is
  // set in 18 instead of 24.
  return (
    <Screen header={<PageHeader headerTitle={TITLE} headerRight={() => <FilterIcon onPress={chooseType} />} />}>
      <View style={styles.summary}>
        <View style={styles.period}>
          <Txt size={13} tone="muted">
            结算周期
          </Txt>
          <Txt size={13} figures>
            {periodText(curWageDetail ?? {}, '.')}
          </Txt>
          {status ? <Tag text={status} tone="progress" /> : null}
        </View>
        <View style={styles.middle}>
          <View style={[styles.ring, { width: ring, height: ring, borderRadius: ring / 2 }]}>
            <Txt size={String(wageAmount).length > 9 ? 18 : 24} tone="primary" bold figures center>
              {figure(wageAmount)}
            </Txt>
            <Txt size={12} tone="muted" center>{`本期预计工资(${typeName})`}</Txt>
          </View>
          <View style={styles.buttons}>
            <OutlineButton
              text="本期工资级别"
              size={13}
              onPress={() => navigate('AgencySalaryGrade', { type, userCount, betAmount })}
            />
            <OutlineButton text="查看历史工资" size={13} onPress={() => navigate('AgentSalaryHistory', { type })} />
          </View>
        </View>
        <View style={styles.figures}>
          <FigureCell caption="有效投注（元）" value={figure(betAmount)} style={styles.third} />
          <FigureCell caption="有效人数（人）" value={figure(userCount)} style={styles.third} />
          <FigureCell caption="工资比例（%）" value={figure(percent)} style={styles.third} />
        </View>
      </View>
      <SectionHead title="本期工资构成" />
      <Table columns={COLUMNS} rows={asList(wageDetails)} empty={noRows} />
    </Screen>
  );
});

const styles = StyleSheet.create({
  summary: { marginBottom: space.small, paddingBottom: space.small, backgroundColor: surfaces.card },
  period: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 50, padding: space.regular },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', marginBottom: space.regular },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.tiny,
    padding: space.tiny,
    borderWidth: 5,
    borderColor: tones.primary,
  },
  buttons: { gap: space.regular },
  figures: { flexDirection: 'row' },
  third: { flex: 1 },
});
