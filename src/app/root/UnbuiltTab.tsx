import { useRoute } from '@react-navigation/native';
import type { TabName } from '@/app/navigation/routes';
import { EmptyView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { tabs } from './MainTabBar';

/** Stands for a tab whose screen isn't there yet. */
export function UnbuiltTab() {
  const { name } = useRoute();
  return (
    <Screen header={<PageHeader headerTitle={tabs[name as TabName].label} headerLeft={null} />}>
      <EmptyView text="该功能暂未开放" />
    </Screen>
  );
}
