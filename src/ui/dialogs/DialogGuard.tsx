import { Component } from 'react';
import type { Dialog } from './dialogStack';
import { showToast } from './toast';

/** Draws a dialog's content. One that can't be drawn closes, and leaves the rest of the client standing. */
export class DialogGuard extends Component<{ dialog: Dialog }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch() {
    const { slot, dismiss } = this.props.dialog;
    dismiss();
    // Nobody has asked for a popup, and nobody misses it.
    if (slot !== 'popup' && slot !== 'homePopup') showToast('异常,请稍候重试。');
  }

  render() {
    return this.state.hasFailed ? null : <Drawn dialog={this.props.dialog} />;
  }
}

/** A guard catches only what fails below it. */
const Drawn = ({ dialog }: { dialog: Dialog }) => dialog.render();
