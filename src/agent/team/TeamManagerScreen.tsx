/*
 * Lists the direct subordinates of an agent for a span of days, and lets the user walk down and up
 * the team. The search, a press in the breadcrumb and the team button of an unfolded row all end
 * in `report.open`, which fills both the table and the chain above it. The name field, the days
 * and the unfolded row are local state; the loaded data lives in a `MemberReport` that belongs to
 * this mount.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { navigate } from '@/app/navigation/navigation';
import { serverDaysAgo } from '@/app/net/clock';
import { SignedIn } from '@/app/session/SignedIn';
import { SmallButton } from '@/ui/controls/buttons';
import { showToast } from '@/ui/dialogs/toast';
import { type Column, Table } from '@/ui/lists/Table';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { FailedView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { TeamMemberRow } from '../records';
import { DateFields } from '../shared/DateFields';
import { MemberSearch } from '../shared/MemberSearch';
import { daysOf } from '../shared/periods';
import { Breadcrumb } from './Breadcrumb';
import { MemberReport } from './memberReport';

const TITLE = '下级报表';

const COLUMNS: Column<TeamMemberRow>[] = [
  { title: '用户名', cell: (row) => row.userName, lines: 2 },
  { title: '充值', cell: (row) => row.recharge },
  { title: '提现', cell: (row) => row.withdraw },
  { title: '团队投注', cell: (row) => row.bet },
];

export const TeamManagerScreen = () => (
  <SignedIn title={TITLE}>
    <TeamManager />
  </SignedIn>
);

const TeamManager = observer(function TeamManager() {
  const { auth } = useStores();
  // The initializer runs once per mount. Built in the render body, a new report would replace the
  // loaded one at each render.
  const [report] = useState(() => new MemberReport());
  const [userName, setUserName] = useState('');
  const [days, setDays] = useState(daysOf(0));
  // The user name of the unfolded row, matched against `rowKey`; undefined when all rows are
  // folded. A single value means that at most one row is open.
  const [showExtra, setShowExtra] = useState<string>();

  // Loads the agent's own team for the default days. `void` drops the promise, since React takes
  // what an effect returns for its cleanup.
  useEffect(() => void report.open({ userName: '', ...daysOf(0) }), [report]);

  // Asks with the name and days as they stand in the fields; an empty name brings the agent's own
  // team.
  const [searchMember, isSearching] = usePending(() => report.open({ userName, ...days }));

  // Opens the team of a name from the breadcrumb or a row. The search field keeps its text, but
  // the days come from the date fields, even if no search has been run with them yet.
  function nextMember(name: string) {
    // The signed-in agent's own name is sent as the empty name, which is how `MemberReport` is
    // asked for the own team.
    const isOwn = name === auth.user.userName;
    if (!isOwn) setShowExtra(undefined);
    void report.open({ userName: isOwn ? '' : name, ...days });
  }

  // Keeps the start day within the last 30 days. If the limit is 1 May, picking 20 April shows the
  // toast and stores 1 May, while 1 May itself passes. Only the fields change; the list waits for
  // the next search.
  function pickStart(day: string) {
    // The days are compared as text, so both must have the same year-first form with leading
    // zeros.
    const limit = serverDaysAgo(30);
    if (day < limit) showToast('最多查询30天以前的数据');
    setDays({ ...days, startDate: day < limit ? limit : day });
  }

  return (
    <Screen title={TITLE} scroll={false}>
      <MemberSearch userName={userName} onChange={setUserName} onSearch={searchMember} isSearching={isSearching}>
        <Icon name="calendar-days" size={17} color={tones.muted} />
        <DateFields {...days} onStart={pickStart} onEnd={(endDate) => setDays({ ...days, endDate })} />
      </MemberSearch>
      <Breadcrumb chain={report.chain} onPress={nextMember} />
      <Table
        columns={COLUMNS}
        list={report.members}
        rowKey={(row) => row.userName}
        openKey={showExtra}
        onPressRow={(row) => setShowExtra((open) => (open === row.userName ? undefined : row.userName))}
        detail={(row) => <MemberDetail member={row} onTeam={() => nextMember(row.userName)} />}
        failed={<FailedView hint={report.message || undefined} onRetry={report.members.refresh} />}
      />
    </Screen>
  );
});

/**
 * The part that unfolds under a pressed row. The two detail screens get the member's name as a
 * parameter, while the team button stays on this screen and goes through `nextMember`.
 */
function MemberDetail({ member, onTeam }: { member: TeamMemberRow; onTeam: () => void }) {
  // Missing fields show as blanks after their captions. A missing `lowerCount` also hides the team
  // button, as `Number('')` is 0.
  const { userName, userType = '', lowerCount = '', balance = '' } = member;
  return (
    <View style={styles.detail}>
      <View style={styles.line}>
        <Fact icon="layout-grid" text={`类型: ${userType}`} />
        <Fact icon="network" text={`下级人数: ${lowerCount}`} />
      </View>
      <View style={styles.line}>
        <Fact icon="wallet" text={`余额: ${balance}元`} />
      </View>
      <View style={[styles.line, styles.buttons]}>
        <SmallButton outline text="投注明细" onPress={() => navigate('AgentBetDetail', { userName })} />
        <SmallButton outline text="交易明细" onPress={() => navigate('TransactionDetails', { userName })} />
        {Number(lowerCount) > 0 ? <SmallButton outline text="查看团队" onPress={onTeam} /> : null}
      </View>
    </View>
  );
}

/**
 * Takes an equal share of its line: two facts get half each, a lone one the whole width.
 */
const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.fact}>
    <Icon name={icon} size={15} color={tones.quiet} />
    <Txt size={13} figures>
      {text}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  detail: { gap: space.small },
  line: { flexDirection: 'row', gap: space.small },
  buttons: { marginTop: space.tiny },
  fact: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});
