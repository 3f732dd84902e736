import { showToast } from '@/ui/dialogs/toast';
import { showHallDialog } from '../hallDialog';
import { interactiveMsg } from '../interactiveMsgStore';
import type { EnvelopeForm } from './envelopes';
import { OpenEnvelopeModal } from './OpenEnvelopeModal';
import { SendEnvelopeModal } from './SendEnvelopeModal';

/** From the form to the server. The envelope shows in the room when its event comes. */
export async function offerEnvelope(hallId: number) {
  const form = await showHallDialog<EnvelopeForm>('发红包', (close) => <SendEnvelopeModal close={close} />);
  if (!form) return;
  const { status } = await interactiveMsg.sendEnvelope({ ...form, hallId });
  if (status === 'failed') showToast('发送失败！');
}

/** Its status must have been asked for. */
export const showEnvelope = (id: number) =>
  showHallDialog('红包', (close) => <OpenEnvelopeModal id={id} close={close} />, { closesOutside: true });
