/*
 * Shows the wage levels of one wage type and marks the one the agent has reached. The type selects
 * the list to load, and the agent's own bets and user count come along as route parameters, so
 * they are not fetched again here.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { NoRows } from '@/ui/lists/PagedListView';
import { type Column, Table } from '@/ui/lists/Table';
import { Screen } from '@/ui/screen/Screen';
import type { WageLevel } from '../records';
import { reachedLevel, wageLevels } from './wages';

const TITLE = '本期工资级别';

const COLUMNS: Column<WageLevel>[] = [
  { title: '有效投注', cell: (level) => level.betAmount },
  { title: '有效人数', cell: (level) => level.userCount },
  { title: '工资比例', cell: (level) => `${level.percent ?? ''}%` },
];

export const AgencySalaryGradeScreen = () => (
  <SignedIn title={TITLE}>
    <SalaryGrade />
  </SignedIn>
);

const SalaryGrade = observer(function SalaryGrade() {
  const { type, ...own } = useParams('AgencySalaryGrade');
  // One list per mount, made for the type of the first render.
  const [levels] = useState(() => wageLevels(type));
  useEffect(() => void levels.open(), [levels]);
  // Found again at each render, so the mark appears once the rows arrive. It is an element of
  // `levels.rows` itself, which is why the table can compare with `===`.
  const reached = reachedLevel(levels.rows, own);

  return (
    <Screen title={TITLE} scroll={false} aboveEdge>
      <Table
        columns={COLUMNS}
        rows={levels.rows}
        isMarked={(level) => level === reached}
        empty={<NoRows list={levels} />}
      />
    </Screen>
  );
});
