import { huanLeShengXiaoTranslate } from '@/app/lib/coreUtils';

/** The five digits of a draw, from the first to the last. */
export const POSITIONS = ['万位', '千位', '百位', '十位', '个位'] as const;

/** A position as the player of this lottery reads it. Picks and orders always hold the position's own word. */
export const positionLabel = (position: string, gameEnName: string) =>
  gameEnName === 'huanleshengxiao' ? huanLeShengXiaoTranslate(position) : position;
