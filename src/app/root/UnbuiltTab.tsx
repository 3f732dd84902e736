import { EmptyView } from '@/ui/EmptyView';
import { PageHeader } from '@/ui/PageHeader';
import { Screen } from '@/ui/Screen';

/** Stands for a tab whose screen isn't there yet. */
export function UnbuiltTab() {
  return (
    <Screen header={<PageHeader headerLeft={null} />}>
      <EmptyView text="该功能暂未开放" />
    </Screen>
  );
}
