import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { TrendHeader } from '@/lottery/widgets/TrendHeader';
import { Screen } from '@/ui/screen/Screen';
import type { HelpItem, HelpPages } from './helpPages';

interface Props<Item extends HelpItem, Content extends object> {
  pages: HelpPages<Item, Content>;
  /** What the screen begins with, if it isn't the first of the list. */
  item?: Item;
  /** Stays below the header while the content changes. */
  bar?: ReactNode;
  children: (content: Content) => ReactNode;
}

/** A screen to read on, with a title that changes to another lottery. */
export const HelpPagesScreen = observer(function HelpPagesScreen<Item extends HelpItem, Content extends object>({
  pages,
  item,
  bar,
  children,
}: Props<Item, Content>) {
  const { list, selectedItem, content, hasFailed, open, retry, close } = pages;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the params say how to begin, no more
  useEffect(() => {
    void open(item);
    return close;
  }, [open, close]);

  const state = hasFailed ? 'failed' : !content ? 'loading' : Object.keys(content).length ? undefined : 'empty';
  return (
    <Screen
      scroll={false}
      state={state}
      onRetry={retry}
      header={
        <>
          <TrendHeader
            list={list}
            selectedItem={selectedItem}
            loading={state === 'loading' && !selectedItem}
            setSelectedItem={(choice) => void pages.setSelectedItem(choice)}
          />
          {bar}
        </>
      }
    >
      {content && !state ? children(content) : null}
    </Screen>
  );
});
