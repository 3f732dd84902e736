import { CANNOT_UPLOAD, photoFrom } from '@/account/feedback/choosePhoto';
import { outcomeOf } from '@/app/lib/outcome';
import { isOn } from '@/app/lib/records';
import { navigate } from '@/app/navigation/navigation';
import { post } from '@/app/net/httpClient';
import { tellFailure } from '@/app/session/tellFailure';
import { tellRefusal } from '@/app/session/tellRefusal';
import type { PhotoSource } from '@/platform/photos';
import { showToast } from '@/ui/dialogs/toast';
import { offerEnvelope } from '../envelopes/envelopeSteps';
import { interactiveMsg } from '../interactiveMsgStore';
import { NO_RIGHT } from '../refusals';
import type { Room } from '../room/room';
import type { MoreCode } from './MorePanel';

/** Saved pictures are mostly screenshots, whose writing must stay readable. */
const LONGEST_SIDE = { camera: 500, library: 900 };

export interface Place {
  room: Room;
  closePanel: () => void;
  /** Covers the room while the task runs. */
  covered: <T>(word: string, task: Promise<T>) => Promise<T>;
}

async function sendPhoto(source: PhotoSource, { room, covered }: Place) {
  const file = await photoFrom(source, LONGEST_SIDE[source]);
  if (!file) return;
  const upload = await covered(
    '正在上传...',
    outcomeOf(() => post<string>('UPLOAD', { file })),
  );
  if (upload.ok && upload.data && typeof upload.data === 'string') room.sendImage(upload.data);
  else if (upload.ok) showToast('图片上传失败，请重试');
  else if (source === 'camera') tellFailure(upload.error, CANNOT_UPLOAD);
  else tellRefusal(upload);
}

/** What the buttons of the panel do. While a room stands, the wallet's screens know the way back to it. */
export const PANEL_ACTIONS: Record<MoreCode, (place: Place) => void> = {
  CAMERA: (place) => void sendPhoto('camera', place),
  SHARE_PHOTO(place) {
    place.closePanel();
    void sendPhoto('library', place);
  },
  SHARE_ORDER({ room, closePanel }) {
    if (!isOn(interactiveMsg.rights.share)) return showToast(NO_RIGHT);
    closePanel();
    navigate('OrderShare', { hallId: room.hall.id });
  },
  RED_PACKET({ room, closePanel }) {
    if (!isOn(interactiveMsg.rights.envelope)) return showToast('暂未开放!');
    closePanel();
    void offerEnvelope(room.hall.id);
  },
  BETTING: () => navigate('Lobby', { from: 'interactionLobby' }),
  RECHARGE: () => navigate('Recharge'),
  WITHDRAW: () => navigate('WithDraw'),
};
