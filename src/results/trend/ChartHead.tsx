import { StyleSheet, View } from 'react-native';
import { Polygon, Svg } from '@/platform/svg';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';
import type { Column } from './charts/chart';
import { total } from './geometry';

export const CHART_LINE = '#DCDCDC';

type Sized = Column & { width: number };

/** Neighbours under one title; a column without one stands alone. */
function groupsOf(columns: Sized[]): Sized[][] {
  const groups: Sized[][] = [];
  for (const column of columns) {
    const last = groups.at(-1);
    if (column.group && last?.[0]?.group === column.group) last.push(column);
    else groups.push([column]);
  }
  return groups;
}

interface Props {
  columns: readonly Column[];
  widths: readonly number[];
  height: number;
}

export function ChartHead({ columns, widths, height }: Props) {
  const groups = groupsOf(columns.map((column, place) => ({ ...column, width: widths[place] ?? 0 })));
  return (
    <View role="row" style={[styles.head, { height }]}>
      {groups.map((members) => {
        const { group, title } = members[0] as Sized;
        return (
          <View key={group ?? title} style={{ width: total(members.map(({ width }) => width)) }}>
            {group ? <Title title={group} /> : null}
            {title ? (
              <View style={[styles.members, group ? styles.underGroup : null]}>
                {members.map((column) => (
                  <Title key={column.title} {...column} />
                ))}
              </View>
            ) : null}
          </View>
        );
      })}
    </View>
  );
}

function Title({ title, sorting }: Column) {
  const text = (
    <Txt size={12} tone="muted" figures allowFontScaling={false}>
      {title}
    </Txt>
  );
  if (!sorting) {
    return (
      <View role="columnheader" style={styles.title}>
        {text}
      </View>
    );
  }
  const fill = (direction: string) => (sorting.direction === direction ? tones.primary : surfaces.arrow);
  return (
    <Press label={title} chosen={Boolean(sorting.direction)} style={styles.title} onPress={sorting.sort}>
      {text}
      <Svg width={8} height={12} viewBox="0 0 8 12">
        <Polygon points="4,0 8,5 0,5" fill={fill('asc')} />
        <Polygon points="4,12 8,7 0,7" fill={fill('desc')} />
      </Svg>
    </Press>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', backgroundColor: surfaces.line },
  members: { flex: 1, flexDirection: 'row' },
  underGroup: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: CHART_LINE },
  title: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: CHART_LINE,
  },
});
