import type { PagedList } from '@/app/lib/pagedList';
import { showToast } from '@/ui/dialogs/toast';

export const tellNothingOpen = () => showToast('目前游戏未开启，请清理暂存或重新整理');

/** Loads a product's list anew and says so when the site offers nothing of it. */
export async function reload<Row>(list: PagedList<Row>): Promise<void> {
  await list.refresh();
  if (list.isEmpty) tellNothingOpen();
}
