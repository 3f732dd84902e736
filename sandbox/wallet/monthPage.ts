const PAGE = 15;

/** One page of a list of records, in groups by month. A type of 0, or none, is all. */
export function monthPage<Row extends { typeId: number; time: string }>(rows: Row[], body: Record<string, unknown>) {
  const wanted = rows.filter(({ typeId }) => !body.typeId || typeId === Number(body.typeId));
  const first = (Number(body.page ?? 1) - 1) * PAGE;
  const page = wanted.slice(first, first + PAGE);
  const months = [...new Set(page.map(({ time }) => time.slice(0, 7)))];
  return {
    result: months.map((month) => ({
      date: `${month}-01`,
      records: page.filter(({ time }) => time.startsWith(month)),
    })),
    totalPage: Math.ceil(wanted.length / PAGE),
  };
}
