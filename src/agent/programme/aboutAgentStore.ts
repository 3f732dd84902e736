/*
 * Loads the programme's description and keeps it together with the measured size of its picture.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { asRecord } from '@/app/lib/asRecord';
import { marked } from '@/app/lib/marked';
import type { Outcome } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';

/** Its `content` is HTML. */
type Program = Partial<Record<'title' | 'content' | 'image', string>>;

/** The agent programme, the same for everybody. */
class AboutAgentStore {
  program: Program = { title: '', content: '' };
  descriptionImg = '';
  /** 0 until the picture has told its size. */
  imgWidth = 0;
  imgHeight = 0;
  loading = true;

  constructor() {
    // autoBind lets the screen pass getDescription and setImageSize around as bare functions.
    makeAutoObservable(this, {}, { autoBind: true });
  }

  getDescription(): Promise<Outcome> {
    return marked(this, 'loading', async () => {
      const program = asRecord((await post<{ program?: Program }>('GETAGENTDESCRIPTION'))?.program);
      const { image = '' } = program;
      // Code after an await is outside the action, so the writes need one of their own. The size
      // is reset together with the new address, since the old proportions would distort another
      // picture. An unchanged address keeps its size.
      runInAction(() => {
        if (image !== this.descriptionImg) this.setImageSize({ width: 0, height: 0 });
        this.descriptionImg = image;
        this.program = program;
      });
    });
  }

  setImageSize({ width, height }: { width: number; height: number }) {
    this.imgWidth = width;
    this.imgHeight = height;
  }
}

export const AboutAgent = new AboutAgentStore();
