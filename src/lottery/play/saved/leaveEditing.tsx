/*
 * Leaves the editing mode at once when the editor's collections equal the saved ones by content,
 * and otherwise shows a modal first. Only the left button there gives the edits up; the right one
 * and a tap on the backdrop just close it.
 */
import { compareStructural } from 'mobx';
import type { SavedPlays } from '@/lottery/engine/savedPlays';
import type { SavedPlaysEditor } from '@/lottery/engine/savedPlaysEditor';
import { confirmModalHolder } from '@/ui/dialogs/confirmModal';
import { Txt } from '@/ui/text/Txt';

/** Ends the editing mode; asks first when there is something to lose. */
export function leaveEditing(saved: SavedPlays, editor: SavedPlaysEditor) {
  if (compareStructural(editor.getCollectionsData, saved.searchCollections)) {
    editor.onToggleIsEditingCollections();
    return;
  }
  const { hideModal } = confirmModalHolder;
  confirmModalHolder.showModal({
    contentOutter: true,
    confirmContent: (
      <Txt size={16} center>
        您还没储存，是否放弃已编辑项目
      </Txt>
    ),
    leftButtonText: '放弃编辑',
    rightButtonText: '继续编辑',
    onLeftButtonPress: () => {
      // The modal goes before the mode is switched, so it doesn't stay over the list.
      hideModal();
      editor.onToggleIsEditingCollections();
    },
    onRightButtonPress: hideModal,
    onBackdropPress: hideModal,
  });
}
