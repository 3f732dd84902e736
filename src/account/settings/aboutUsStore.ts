import { makeAutoObservable } from 'mobx';

/** Nothing fills it so far: the text that the about page shows is `auth.aboutus`. */
class AboutUsStore {
  texts: Record<string, string> = {};
  messageId = '';

  constructor() {
    makeAutoObservable(this);
  }
}

export const aboutus = new AboutUsStore();
