/*
 * Shows what a category's open turnover has earned and lets the user claim it. The strip, the
 * table and the summary share the store's detail list and `detailCategory`, so a change of tab
 * reaches all three. A claim runs from the question through the store to a message, and the store
 * then loads the rows again by itself. If the total is still too low, the last dialog can lead to
 * the lobby.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { useVisit } from '@/app/navigation/useVisit';
import { SignedIn } from '@/app/session/SignedIn';
import { useViewport } from '@/platform/viewport';
import { OutlineButton, TextButton } from '@/ui/controls/buttons';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import { Table } from '@/ui/lists/Table';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { promotionStores } from '../stores';
import { cashbackClaims } from './cashbackLists';
import { CashbackCategoryStrip, earningColumns, inPlaceOf } from './parts';
import { type CashbackDetailRow, FIRST_CATEGORY } from './records';

const HINT = '(提升VIP等级, 提升投注量可以获得更高的比例喔)';
/**
 * The keys are the claim types, so `claimBack` finds its question by the type that it sends.
 */
const QUESTIONS = { all: `确定要将所有游戏一起返水吗?\n${HINT}`, partial: `确定要返水吗?\n${HINT}` };
const NOTES = [
  '说明：',
  '1.仅统计未返水的有效投注,并可领取返水优惠',
  '2.已领取的返水不在进行统计',
  '3.当天未返水的剩余有效投注,00:00时系统会自动派送返水',
];

/**
 * Built once outside the component, so the help marks open the percentages at the first category,
 * whichever one shows here.
 */
const columns = [
  { title: '游戏名称', cell: (row: CashbackDetailRow) => row.title, lines: 2 },
  ...earningColumns((cashbackInfoType) => navigate('CashbackInfo', { cashbackInfoType, gbtId: FIRST_CATEGORY })),
];

/** What the turnover that hasn't been rewarded yet has earned, by category. */
export const CashbackScreen = () => (
  <SignedIn title="自助返水">
    <OpenCashback />
  </SignedIn>
);

const OpenCashback = observer(function OpenCashback() {
  const { cashback } = useStores(promotionStores);
  const { cashbackDetailList: list, cashbackCategoryList: categories, detailCategory } = cashback;
  const { height } = useViewport();
  // Without an id the store falls back to `FIRST_CATEGORY`. The second function given to
  // `useVisit` names the category that shows instead, so that a reload doesn't throw the user back
  // to the first tab.
  const load = (gbtId?: number) =>
    Promise.all([cashback.queryCashbackCategoryList(), cashback.queryCashbackDetailList(gbtId)]);
  const loadOnReturn = useVisit(load, () => load(detailCategory));

  function goAndPlay() {
    loadOnReturn();
    navigate('LobbyMain');
  }

  // Only a table with rows is limited, to 43% of the viewport's height, for example 344 of 800.
  // What stands in for missing rows keeps its natural height.
  const hasRows = list.rows.length > 0;
  // The screen as a whole fails only when both loads have. If just the categories fail, the strip
  // offers its own retry and the table stays usable.
  return (
    <Screen
      title="自助返水"
      state={categories.state === 'failed' && list.state === 'failed' ? 'failed' : undefined}
      onRetry={() => load(detailCategory)}
    >
      <CashbackCategoryStrip value={detailCategory} onChange={cashback.queryCashbackDetailList} />
      <Table
        columns={columns}
        rows={list.rows}
        empty={inPlaceOf(list)}
        style={hasRows && { maxHeight: height * 0.43 }}
      />
      <CashbackSummary onPlay={goAndPlay} />
    </Screen>
  );
});

const CashbackSummary = observer(function CashbackSummary({ onPlay }: { onPlay: () => void }) {
  const { cashback } = useStores(promotionStores);
  // The getter answers 0 for a list without rows, which would read as nothing earned while the
  // list is loading or has failed. The dash keeps the two apart.
  const total = cashback.cashbackDetailList.state === 'success' ? cashback.cashbackDetailAmountTotal : '-';

  async function claimBack(type: 'all' | 'partial') {
    // Must be taken before the first `await`, while this screen is still the one that was pressed.
    const isOnTop = watchTop();
    // Also settled before the question is asked. With category 4 showing, "all" sends 1 and
    // "partial" sends 4.
    const gbtId = type === 'all' ? FIRST_CATEGORY : cashback.detailCategory;
    if (!(await showConfirm({ title: '提示', message: QUESTIONS[type] }))) return;
    const result = await cashback.submitCashbackRewardApplication({ type, gbtId });
    // Only a claim that was sent has a reply to read below. The other endings stop here without a
    // message from this screen.
    if (result.status !== 'sent') return;

    // `amount` has two meanings, and `status` decides between them. An amount of 5 is 5 yuan
    // credited when the status is on, and 5 yuan still lacking when it is off.
    const { status, amount = '' } = result.data;
    const isPaid = isOn(status);
    const message = isPaid ? `${amount}元已存入余额` : `返水总额还差${amount}元才可返水`;
    // Once the user has moved on, a toast has to do: a dialog would cover another screen, and
    // `onPlay` would take him away from it.
    if (!isOnTop()) showToast(message);
    else if (isPaid) await showConfirm({ title: '返水成功', message });
    else if (await showConfirm({ title: '提示', message })) onPlay();
  }

  // Both buttons follow the same claim kind, so a claim begun with one shows as loading on the
  // other too.
  const button = { loading: cashbackClaims.isOut, style: styles.button };
  return (
    <>
      <View style={styles.summary}>
        <View style={styles.total}>
          <Txt size={15}>
            {'返水总额: '}
            <Mark size={18} bold figures tone="primary">{` ${total}`}</Mark>
          </Txt>
          <TextButton
            text="返水记录"
            tone="progress"
            onPress={() => navigate('CashbackRecord', { headerTitle: '返水纪录' })}
          />
        </View>
        <View style={styles.buttons}>
          <PrimaryButton text="一键返水" {...button} textStyle={styles.buttonText} onPress={() => claimBack('all')} />
          <OutlineButton text="手动返水" {...button} onPress={() => claimBack('partial')} />
        </View>
      </View>
      <View style={styles.notes}>
        {NOTES.map((note) => (
          <Txt key={note} size={12} tone="muted">
            {note}
          </Txt>
        ))}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  summary: { marginTop: space.small, paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  total: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: space.regular, paddingBottom: space.regular },
  button: { flex: 1, paddingHorizontal: space.regular },
  buttonText: { fontSize: 16 },
  notes: { gap: space.tiny, padding: space.regular },
});
