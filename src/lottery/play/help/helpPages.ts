import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';

export interface HelpItem {
  id: number | string;
  name: string;
}

/** Things to choose from in the header of a screen, and what there is to read about the chosen one. */
export class HelpPages<Item extends HelpItem, Content extends object> {
  list: Item[] = [];
  /** The content is always this one's. */
  selectedItem: Item | undefined = undefined;
  content: Content | undefined = undefined;
  hasFailed = false;

  private readonly requests = latest();

  constructor(
    private readonly loadList: () => Promise<Item[] | undefined>,
    private readonly loadContent: (item: Item) => Promise<Content | undefined>,
  ) {
    makeAutoObservable<this, 'requests' | 'loadList' | 'loadContent'>(
      this,
      {
        list: observableRef,
        selectedItem: observableRef,
        content: observableRef,
        requests: false,
        loadList: false,
        loadContent: false,
      },
      { autoBind: true },
    );
  }

  /** Begins with the first of the list when there is no `item`. One that is given needs no list to be read. */
  async open(item?: Item): Promise<void> {
    if (item) await Promise.all([outcomeOf(this.fetchList), this.setSelectedItem(item)]);
    else await this.show(undefined, async () => (await this.fetchList())[0]);
  }

  setSelectedItem(item: Item): Promise<void> {
    return this.show(item, async () => item);
  }

  /** After a failure: the same again. */
  retry(): Promise<void> {
    return this.open(this.selectedItem);
  }

  /** For the end of the screen: odds and limits are the user's own, and the next visit may be another's. */
  close() {
    this.requests.drop();
    this.selectedItem = this.content = undefined;
    this.hasFailed = false;
  }

  private async fetchList(): Promise<Item[]> {
    const list = asList(await this.loadList());
    runInAction(() => {
      this.list = list;
    });
    return list;
  }

  /** Of several choices only the newest one writes. */
  private async show(item: Item | undefined, find: () => Promise<Item | undefined>) {
    const isLatest = this.requests.start();
    this.selectedItem = item;
    this.content = undefined;
    this.hasFailed = false;
    const result = await outcomeOf(async () => {
      const found = await find();
      if (!found || !isLatest()) return undefined;
      this.select(found);
      return this.loadContent(found);
    });
    runInAction(() => {
      if (!isLatest()) return;
      this.hasFailed = !result.ok;
      if (result.ok) this.content = result.data ?? ({} as Content);
    });
  }

  private select(item: Item) {
    this.selectedItem = item;
  }
}
