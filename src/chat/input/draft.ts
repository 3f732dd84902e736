import { makeAutoObservable } from 'mobx';
import { DELETE_KEY, shortened } from '../emoji/emojiCodes';
import { EMOTIONS_ZHCN } from '../emoji/emojiLabels';

/** What the viewer is writing. */
export class Draft {
  text = '';
  /** Where the emoji panel writes and deletes. */
  cursor = 0;
  /** Login names. */
  mentioned: string[] = [];

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setText(text: string) {
    if (this.cursor >= this.text.length) this.cursor = text.length;
    this.text = text;
    if (text === '') this.mentioned = [];
  }

  setCursor(place: number) {
    this.cursor = place;
  }

  /** A key of the emoji panel. */
  press(value: string) {
    const before = this.text.slice(0, this.cursor);
    const changed = value === DELETE_KEY ? shortened(before) : before + (EMOTIONS_ZHCN[value] ?? '');
    this.setText(changed + this.text.slice(this.cursor));
    this.cursor = changed.length;
  }

  mention({ name, realName }: { name: string; realName: string }) {
    if (this.text.includes(`@${name}`)) return;
    this.mentioned = [...new Set([...this.mentioned, realName])];
    this.setText(`${this.text} @${name} `);
  }
}
