/*
 * Builds the tiles of the member centre's grid from the user's record and the rights worked out
 * beforehand. Four tiles are fixed, the others are appended when their right is given, so the
 * order of the pushes is the order in the grid. Each tap ends in goToPage, which applies its own
 * gates again.
 */
import { MY_MISSION } from '@/app/lib/appConstants';
import type { UserRecord } from '@/app/lib/records';
import type { Tile } from '@/ui/lists/TileGrid';
import type { IconName } from '@/ui/pictures/Icon';
import { goToPage, type MemberPage } from './goToPage';
import type { rightsOf } from './rights';

const tile = (icon: IconName, label: string, page: MemberPage): Tile => ({
  icon,
  label,
  onPress: () => goToPage(page, label),
});

/** The grid of the member centre; what isn't offered leaves no gap. */
export function memberTiles(user: UserRecord, rights: ReturnType<typeof rightsOf>): Tile[] {
  const tiles = [
    tile('file-text', '账户明细', 'AccountDetails'),
    tile('arrow-down-to-line', '充值记录', 'RechargeRecordList'),
    tile('arrow-up-from-line', '提现记录', 'WithDrawRecordList'),
    tile('arrow-left-right', '额度转换', 'Exchange'),
  ];
  if (rights.hasCashback) {
    tiles.push(tile('percent', '自助返水', 'Cashback'), tile('receipt-text', '自助返水记录', 'CashbackRecord'));
  }
  if (rights.hasInterest) {
    // Replaces the handler so that no title is passed, and the page opens without params.
    tiles.push({ ...tile('piggy-bank', '余额生金', 'BalanceInterest'), onPress: () => goToPage('BalanceInterest') });
  }
  if (rights.hasMissions) {
    // Number() lets "1" and 1 count alike; a missing value becomes NaN, which equals nothing and
    // shows no dot.
    const dot = Number(user.missionNotify) === MY_MISSION.MISSION_SHOW_DOT_STATUS.SHOW;
    tiles.push({ ...tile('list-checks', '我的任务', 'MyMission'), dot });
  }
  return tiles;
}
