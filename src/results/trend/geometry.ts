import { type Chart, type Column, isHit } from './charts/chart';

export const ROW_HEIGHT = 30;
const BALL = 25;
/** Of a column that has a share: below this its text can't be read. */
const NARROWEST = 20;

export const total = (widths: readonly number[]) => widths.reduce((sum, width) => sum + width, 0);

/** The columns' widths. Together they fill the room at least. */
export function widthsOf(columns: readonly Column[], room: number): number[] {
  const fixed = total(columns.map(({ width = 0 }) => width));
  const shares = total(columns.map(({ share = 0 }) => share));
  const stretch = shares ? 1 : Math.max(1, room / fixed);
  const unit = Math.max(NARROWEST, (room - fixed) / shares);
  return columns.map(({ width, share = 0 }) => (width ? width * stretch : share * unit));
}

export const ballSizeIn = (columnWidth: number) => Math.min(BALL, Math.floor(columnWidth));

interface Ball {
  x: number;
  y: number;
  radius: number;
}

/** A straight line by its middle; `angle` is in radians, clockwise from the horizontal. */
interface Segment {
  x: number;
  y: number;
  length: number;
  angle: number;
}

/** From the rim of one ball to the rim of the next. Balls of one chart have one size. */
function calLine(from: Ball, to: Ball): Segment {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  return {
    x: from.x + dx / 2,
    y: from.y + dy / 2,
    length: Math.hypot(dx, dy) - from.radius - to.radius,
    angle: Math.atan2(dy, dx),
  };
}

/** The lines between the hits of neighbouring rows, from the top left corner of the first row. */
export function segmentsOf({ rows, rowHeight = ROW_HEIGHT }: Chart, widths: readonly number[]): Segment[] {
  const balls = rows.map((cells, row): Ball | undefined => {
    const column = cells.findIndex(isHit);
    const width = widths[column];
    if (width === undefined) return undefined;
    return { x: total(widths.slice(0, column)) + width / 2, y: (row + 0.5) * rowHeight, radius: ballSizeIn(width) / 2 };
  });
  return balls.flatMap((ball, row) => {
    const next = balls[row + 1];
    return ball && next ? calLine(ball, next) : [];
  });
}
