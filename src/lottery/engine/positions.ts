/** The five digits of a draw, from the first to the last. */
export const POSITIONS = ['万位', '千位', '百位', '十位', '个位'] as const;

/** 欢乐生肖 names the five digits by colour. */
const COLOURS = ['紫', '黄', '蓝', '红', '绿'];

/** A position as the player of this lottery reads it. Picks and orders always hold the position's own word. */
export function positionLabel(position: string, gameEnName: string): string {
  const index = (POSITIONS as readonly string[]).indexOf(position);
  return (gameEnName === 'huanleshengxiao' && COLOURS[index]) || position;
}
