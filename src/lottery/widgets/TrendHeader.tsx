import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { TitleBox } from './TitleBox';
import { showTypePicker } from './typePicker';

interface Item {
  id: number | string;
  name: string;
}

interface Props<T extends Item> {
  list: readonly T[];
  /** The first of the list while nothing is chosen. */
  selectedItem?: Partial<T>;
  setSelectedItem: (item: T) => unknown;
  loading?: boolean;
  /** Settings at the right end. */
  rightIconAction?: () => unknown;
}

/** The header of a screen that shows one thing of a list; its title changes to another one. */
export function TrendHeader<T extends Item>(props: Props<T>) {
  const { list, selectedItem, setSelectedItem, loading, rightIconAction } = props;
  const chosen =
    selectedItem?.id === undefined ? list[0] : list.find(({ id }) => String(id) === String(selectedItem.id));
  // What comes without a name is called as the list calls it.
  const title = selectedItem?.name || chosen?.name || (list.length ? '请选择' : undefined);

  async function choose() {
    if (!list.length) return;
    const id = await showTypePicker({
      options: list.map((item) => ({ key: item.id, title: item.name })),
      value: chosen?.id,
    });
    const item = list.find((one) => one.id === id);
    if (item) await setSelectedItem(item);
  }

  return (
    <PageHeader
      headerCenter={() =>
        title || loading ? <TitleBox title={title ?? ''} loading={loading} choose={choose} /> : null
      }
      headerRight={() =>
        rightIconAction ? <HeaderIcon label="设置" icon="settings" onPress={rightIconAction} /> : null
      }
    />
  );
}
