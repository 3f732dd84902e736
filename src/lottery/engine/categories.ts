/** Names of the lottery categories by number. */
export const categoryName = [
  '',
  '时时彩',
  '快3',
  '11选5',
  '低频彩',
  'PK10',
  'PC蛋蛋',
  '',
  '六合彩',
  'PK牛牛',
  '时时牛牛',
  'PK番摊',
  '时时番摊',
];
