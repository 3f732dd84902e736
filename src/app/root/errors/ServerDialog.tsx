import { copyAndTell } from '@/ui/controls/CopyButton';
import { AlertLayout, type AlertLayoutButton } from '@/ui/dialogs/AlertLayout';
import { showAlert } from '@/ui/dialogs/alerts';
import { closeModal } from '@/ui/dialogs/modal';
import { openAddress } from '@/ui/outside/openAddress';
import { tones } from '@/ui/tokens/look';

interface ServerDialogButton {
  label: string;
  /** "link" opens `url`, "copy" copies `content`; every button closes the dialog. */
  action?: string;
  url?: string;
  content?: string | number;
  active?: boolean;
}

interface ServerDialogData {
  style: 'dialog';
  title?: string;
  content?: string;
  left?: ServerDialogButton;
  right?: ServerDialogButton;
}

export const isServerDialog = (data: unknown): data is ServerDialogData =>
  (data as ServerDialogData | null)?.style === 'dialog';

/** A dialog that the server itself words. */
export function ServerDialog({ title, content, left, right }: ServerDialogData) {
  const buttons = [left, right].filter((button): button is ServerDialogButton => Boolean(button?.label));
  // Only its buttons close it.
  if (buttons.length === 0) buttons.push({ label: '确定', active: true });
  return <AlertLayout title={title || '温馨提示'} content={content} btns={buttons.map(asLayoutButton)} disableClose />;
}

const asLayoutButton = (button: ServerDialogButton, place: number, all: ServerDialogButton[]): AlertLayoutButton => ({
  text: button.label,
  textStyle: button.active && { color: tones.primary },
  style: place < all.length - 1 && { borderRightWidth: 1, borderRightColor: '#ccc' },
  btnOnPress: () => {
    closeModal();
    return act(button);
  },
});

async function act({ action, url, content }: ServerDialogButton) {
  if (action === 'link' && !(await openAddress(url)).ok) {
    await showAlert({ title: '', message: '无法打开此链接！', buttons: [{ text: '好的' }] });
  }
  if (action === 'copy') await copyAndTell(String(content ?? ''));
}
