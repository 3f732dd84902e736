import { makeAutoObservable, observable, runInAction } from 'mobx';
import { COLLECTION } from '@/app/lib/appConstants';
import { marked } from '@/app/lib/marked';
import { sessionNumber } from '@/app/lib/userBound';
import { showToast } from '@/ui/dialogs/toast';
import { FlatPicks } from './flatPicks';
import { flatContent } from './orders';
import type { SavedPlays } from './savedPlays';
import type { FlatGroup, FlatType, SavedPlay, StoredPlay } from './types';

type Id = StoredPlay['id'];

/** A play with its sub-plays, each with its saved plays. */
export interface SavedPlaySection {
  title: string;
  data: { title: string; data: SavedPlay[] }[];
}

/** The list that the screen of the saved plays shows, and its editing mode: changes gather until they are saved. */
export class SavedPlaysEditor {
  isEditingCollections = false;
  /** The plays as they are after the changes. */
  editingCollections: StoredPlay[] = [];
  readonly editedCollections = observable.set<Id>();
  deleteCollections: Id[] = [];
  saving = false;

  /** The play whose numbers are being picked anew, and the picks. */
  selectedCollection: SavedPlay | undefined = undefined;
  readonly picks = new FlatPicks();

  constructor(
    private readonly saved: SavedPlays,
    private readonly types: () => FlatType[],
  ) {
    makeAutoObservable<this, 'saved' | 'types'>(this, { saved: false, types: false, picks: false }, { autoBind: true });
  }

  /** The plays that show: all or those that the search finds, in editing mode the changed copy. */
  get getCollectionsData(): SavedPlay[] {
    const { searchCollections, convertCollection } = this.saved;
    return this.isEditingCollections ? this.editingCollections.map(convertCollection) : searchCollections;
  }

  get sections(): SavedPlaySection[] {
    return grouped(this.getCollectionsData, 'playName').map(({ title, data }) => ({
      title,
      data: grouped(data, 'subPlayName'),
    }));
  }

  /** The screen shows "储存编辑" as something that can be pressed. */
  get hasChanges(): boolean {
    return this.editedCollections.size > 0 || this.deleteCollections.length > 0;
  }

  onToggleAllCollectionStatus(isChecked: boolean) {
    this.saved.checkOnly(isChecked ? this.getCollectionsData : []);
  }

  /** Enters or leaves the editing mode; what wasn't saved is forgotten. */
  onToggleIsEditingCollections() {
    this.editingCollections = this.isEditingCollections ? [] : this.saved.searchCollections;
    this.isEditingCollections = !this.isEditingCollections;
    this.editedCollections.clear();
    this.deleteCollections = [];
    this.saved.checkOnly([]);
  }

  /** For the screen's end. */
  resetCollections() {
    if (this.isEditingCollections) this.onToggleIsEditingCollections();
    this.toggleShowLayout();
    this.saved.updateKeywords('');
    this.saved.checkOnly([]);
  }

  editPlay(play: StoredPlay) {
    this.editingCollections = this.editingCollections.map((old) => (old.id === play.id ? play : old));
    this.editedCollections.add(play.id);
  }

  /** Takes the checked plays out; the server hears of it when the changes are saved. */
  onDeletePlays() {
    const { isCheckedCollections, checkOnly } = this.saved;
    this.editingCollections = this.editingCollections.filter(({ id }) => !isCheckedCollections.includes(id));
    this.deleteCollections.push(...isCheckedCollections);
    checkOnly([]);
  }

  /** Saves the changes, then the deletions. What failed, or was changed meanwhile, is there for another attempt. */
  async onSaveCollectionChanges(): Promise<void> {
    const session = sessionNumber();
    const result = await marked(this, 'saving', async () => (await this.saveChanges()) && (await this.saveDeletions()));
    // The next user isn't told of the last one's plays.
    if (session !== sessionNumber()) return;
    const isSaved = result.ok && result.data;
    showToast(isSaved ? '储存成功' : '储存失败');
    if (isSaved && this.isEditingCollections && !this.hasChanges) this.onToggleIsEditingCollections();
  }

  private async saveChanges(): Promise<boolean> {
    const plays = this.editingCollections.filter(({ id }) => this.editedCollections.has(id));
    if (plays.length && !(await this.saved.save(COLLECTION.EDIT_TYPE.MODIFY, plays)).ok) return false;
    runInAction(() => {
      this.saved.changed(plays);
      const others = this.editingCollections.filter((play) => !plays.includes(play)).map(({ id }) => id);
      this.editedCollections.replace([...this.editedCollections].filter((id) => others.includes(id)));
    });
    return true;
  }

  private async saveDeletions(): Promise<boolean> {
    const ids = this.deleteCollections.slice();
    const plays = ids.map((id) => ({ id }));
    const result = ids.length ? await this.saved.save(COLLECTION.EDIT_TYPE.DELETE, plays) : undefined;
    const gone = result && !result.ok ? await this.saved.goneOf(ids, result.error) : ids;
    runInAction(() => {
      this.saved.removed(gone);
      this.deleteCollections = this.deleteCollections.filter((id) => !gone.includes(id));
    });
    return gone.length === ids.length;
  }

  // ---- Picking the numbers of a saved play anew ----

  /** Opens the sheet with the play's numbers picked. */
  updateEditingLayout(play: SavedPlay) {
    const ids = String(play.playId).split(',').filter(Boolean);
    const names = this.saved.playIdMapping[ids[0] ?? ''];
    const type = this.types().find(({ name }) => name === names?.layoutName);
    const isPassing = type?.name === COLLECTION.ZHENGMAGUOGUAN_LAYOUT_NAME;
    const group = type?.detail.find(({ label }) => label === (isPassing ? play.playName : play.subPlayName));
    if (!group) return;
    this.selectedCollection = play;
    this.picks.show(isPassing ? withRowsOf(group, ids) : group, {
      ids,
      labels: play.content.split(',').filter(Boolean),
    });
  }

  /** Takes the new numbers over and closes the sheet. */
  saveEditCollection() {
    const { layout, counted } = this.picks;
    const play = this.selectedCollection;
    const [options] = counted.combines;
    if (layout && play && options) {
      const { playId, content } = flatContent(layout, options);
      if (String(playId) !== String(play.playId) || content !== play.content)
        this.editPlay({ ...play, playId, content });
    }
    this.toggleShowLayout();
  }

  /** Closes the sheet. */
  toggleShowLayout() {
    this.selectedCollection = undefined;
    this.picks.show(undefined);
  }
}

/** In the order of their first appearance. */
function grouped(plays: SavedPlay[], name: 'playName' | 'subPlayName') {
  const titles = [...new Set(plays.map((play) => play[name]))];
  return titles.map((title) => ({ title, data: plays.filter((play) => play[name] === title) }));
}

/** The group with only the rows in which the saved play has a choice. */
const withRowsOf = (group: FlatGroup, ids: string[]): FlatGroup => ({
  ...group,
  method: group.method.filter((row) => row.method?.some(({ playId }) => ids.includes(String(playId)))),
});
