export interface Lottery {
  id: number;
  name: string;
  categoryId: number;
  /** From the opening of one issue to the next, in seconds. */
  period: number;
  isHot: boolean;
}

export const categoryNames: Record<number, string> = {
  1: '时时彩',
  2: '快3',
  3: '11选5',
  4: '低频彩',
  5: 'PK10',
  6: 'PC蛋蛋',
  7: '双色球',
  8: '六合彩',
  9: 'PK牛牛',
  10: '时时牛牛',
  11: 'PK番摊',
  12: '时时番摊',
  13: '39选5',
};

/** What every player gets back on his stakes, in percent. His odds follow from it. */
export const userRebate = 7.5;
export const userRebates = Object.keys(categoryNames).map((id) => ({ categoryId: Number(id), rebate: userRebate }));

/** A picture for each category. */
export const lotteryIcon = ({ categoryId }: Lottery) => `/lottery_icon/${categoryId}.svg`;

/** Draws only: nobody can bet on these. */
export const takesBets = (lottery: Lottery) => lottery.categoryId !== 7;

const lottery = (id: number, name: string, categoryId: number, minutes: number, isHot = false): Lottery => ({
  id,
  name,
  categoryId,
  period: minutes * 60,
  isHot,
});

export const lotteries: Lottery[] = [
  lottery(1, '一分时时彩', 1, 1, true),
  lottery(2, '五分时时彩', 1, 5),
  lottery(3, '欢乐生肖', 1, 3, true),
  lottery(11, '一分快3', 2, 1, true),
  lottery(12, '幸运快3', 2, 3),
  lottery(21, '一分11选5', 3, 1),
  lottery(22, '五分11选5', 3, 5),
  lottery(31, '三分3D', 4, 3),
  lottery(41, '极速PK10', 5, 1, true),
  lottery(42, '五分PK10', 5, 5),
  lottery(51, '一分PC蛋蛋', 6, 1, true),
  lottery(61, '五分双色球', 7, 5),
  lottery(71, '一分六合彩', 8, 1, true),
  lottery(72, '五分六合彩', 8, 5),
  // Clients know this id: its draws carry neither zodiacs nor elements.
  lottery(75, '环球六合彩', 8, 3),
  lottery(81, '一分PK牛牛', 9, 1),
  lottery(82, '一分时时牛牛', 10, 1),
  lottery(83, '一分PK番摊', 11, 1),
  lottery(84, '一分时时番摊', 12, 1),
  lottery(91, '三分39选5', 13, 3),
];
