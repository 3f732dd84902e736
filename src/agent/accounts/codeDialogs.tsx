/*
 * Opens the dialogs for invitation codes: the QR picture alone, a newly generated code with its
 * picture, and the editing of a code. The two picture dialogs share `AgentQrCodeModal`, and the
 * second adds the code and a copy button as children. The editor reads the live row from the
 * `codeMgr` store, lays the user's changes over it and sends the result back through the same
 * store.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { asList } from '@/app/lib/asList';
import { withPlainPoint } from '@/app/lib/money';
import { usePending } from '@/app/lib/usePending';
import { wait } from '@/app/lib/wait';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { copyAndTell } from '@/ui/controls/CopyButton';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { showAlert } from '@/ui/dialogs/alerts';
import { CardButtons, cancelButton, DialogCard } from '@/ui/dialogs/DialogCard';
import { showScreenDialog } from '@/ui/dialogs/screenDialog';
import { showToast } from '@/ui/dialogs/toast';
import { QrPicture, saveQrPicture } from '@/ui/pictures/QrPicture';
import { SpinnerOver } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import type { InvitationCodeEntry } from '../records';
import { codeMgr } from './codeMgrStore';
import { FormRow, Radios, RowEntry } from './FormRow';

/**
 * The keys are the status values that go out with an edit.
 */
const STATUSES = [
  { key: 1, title: '启用' },
  { key: 2, title: '禁用' },
];

export const showAgentQRCode = (qrcode: string | undefined) =>
  showScreenDialog({ label: '二维码', onTapOutside: 'close', render: () => <AgentQrCodeModal qrcode={qrcode} /> });

export const showGeneratedCode = (code: string, qrcode: string | undefined) =>
  showScreenDialog({
    label: '邀请码',
    onTapOutside: 'close',
    // Copying closes the dialog only if it worked; otherwise the code stays in view and can be
    // selected by hand.
    render: (close) => (
      <AgentQrCodeModal qrcode={qrcode}>
        <Txt style={styles.lead}>您生成的邀请码为</Txt>
        <Txt size={24} tone="primary" bold figures selectable>
          {code}
        </Txt>
        <PrimaryButton
          text="复制邀请码"
          style={styles.copy}
          onPress={async () => (await copyAndTell(code)) && close()}
        />
      </AgentQrCodeModal>
    ),
  });

/**
 * Takes the row as it was when pressed. The dialog uses it to find the current row by id, and
 * falls back on it if the list no longer has one.
 */
export const showEditInviteCode = (entry: InvitationCodeEntry) =>
  showScreenDialog({
    label: '修改邀请码',
    closesByKeys: true,
    render: (close) => <EditInviteCodeModal entry={entry} close={close} />,
  });

function AgentQrCodeModal({ qrcode, children }: { qrcode: string | undefined; children?: ReactNode }) {
  // The message appears only when saving reports success; this function itself says nothing
  // otherwise.
  async function saveImg() {
    if (await saveQrPicture(qrcode)) await showAlert({ title: '图片保存成功', buttons: [{ text: '确定' }] });
  }
  return (
    <DialogCard width={300} contentStyle={styles.centred}>
      <QrPicture uri={qrcode} onLongPress={saveImg} />
      <Txt size={13} tone="muted">
        长按可保存二维码
      </Txt>
      {children}
    </DialogCard>
  );
}

interface EditProps {
  entry: InvitationCodeEntry;
  close: () => unknown;
}

const EditInviteCodeModal = observer(function EditInviteCodeModal({ entry: opened, close }: EditProps) {
  // An earlier edit may be accepted while this one is open: what isn't changed here goes out as the row has it by then.
  const entry = codeMgr.list.rows.find(({ id }) => id === opened.id) ?? opened;
  // The state stays undefined until a radio button is pressed, and until then the default follows
  // the row. If an earlier edit turns the row from 1 to 2 meanwhile, 2 is shown and sent; a choice
  // made here wins over both.
  const [status = entry.status, setStatus] = useState<InvitationCodeEntry['status']>();
  // Only the typed texts, by category id. Categories not in it follow the row, as the status does.
  const [edits, setEdits] = useState<Record<number, string>>({});
  // An emptied field stays '' because `??` passes over only a missing edit. A category without a
  // name gets no field below, but its rebate is still part of what is sent.
  const categories = asList(entry.rebateConfig).map((one) => ({
    ...one,
    userRebate: edits[one.categoryId] ?? String(one.rebate ?? ''),
  }));

  const [submit, isSending] = usePending(async () => {
    // Leaves out categories with an empty text: '7.5' and '' make a list of one. '0' is a
    // non-empty string, so a rebate of zero is sent.
    const rebate = categories.flatMap(({ userRebate, categoryId }) => (userRebate ? [{ userRebate, categoryId }] : []));
    const result = await codeMgr.editInvitationCode({ id: entry.id, status, rebate });
    // Closes after a refusal too, so the edits are gone and the reason is told over the list.
    close();
    // The list behind the dialog is asked for anew, and has changed by then.
    if (result.ok) void wait(1000).then(() => showToast('修改成功'));
    else tellFailedChange(result);
  });

  // The submit function comes from `usePending`, whose flag lays a spinner over the buttons while
  // the edit is on its way.
  const buttons = [cancelButton(close), { text: '确定', onPress: submit }];

  return (
    <DialogCard
      width={300}
      style={styles.edit}
      footer={
        <>
          <CardButtons buttons={buttons} />
          {isSending ? <SpinnerOver size={24} /> : null}
        </>
      }
    >
      <FormRow label="邀请码">
        <Txt size={15} figures>
          {entry.code}
        </Txt>
      </FormRow>
      <FormRow label="状态">
        <Radios options={STATUSES} value={status} onChange={setStatus} />
      </FormRow>
      {categories.map(({ categoryId, categoryName, rebate = '', userRebate }) =>
        categoryName ? (
          <FormRow key={categoryId} label={categoryName}>
            <RowEntry
              label={categoryName}
              placeholder={`可分配范围:(0.0~${rebate})`}
              value={userRebate}
              onChange={(text) => setEdits((before) => ({ ...before, [categoryId]: withPlainPoint(text) }))}
            />
          </FormRow>
        ) : null,
      )}
    </DialogCard>
  );
});

const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: space.tiny, padding: 25 },
  lead: { marginTop: space.small },
  copy: { width: 205, marginTop: space.small },
  edit: { maxHeight: '70%' },
});
