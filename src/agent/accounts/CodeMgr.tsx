/*
 * Shows the agent's invitation codes as a table whose rows can unfold to their rebates. The list
 * lives in the `codeMgr` store: it is asked for on mounting, and the observer redraws the table
 * when it changes. Which row is open is local state. The QR picture and the editing open as
 * dialogs, while deleting runs from here. The site's configuration and the rebate mode decide
 * which columns and actions there are.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/app/lib/asList';
import { isOn } from '@/app/lib/records';
import { singleFlight } from '@/app/lib/singleFlight';
import { useStores } from '@/app/lib/stores';
import { wait } from '@/app/lib/wait';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { DOUBLE_TAP } from '@/ui/controls/doubleTap';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { FoldArrow } from '@/ui/lists/Fold';
import { type Column, Table } from '@/ui/lists/Table';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import type { InvitationCodeEntry } from '../records';
import { agentStores } from '../stores';
import { showAgentQRCode, showEditInviteCode } from './codeDialogs';

/** The agent's codes: shows their rebates and QR pictures, edits and deletes them. */
export const CodeMgr = observer(function CodeMgr() {
  const { auth, agentCenter, codeMgr } = useStores(agentStores);
  const { isRebateMode } = agentCenter;
  // The code of the one open row, or undefined if all are folded. Opening a second row therefore
  // folds the first.
  const [expanded, setExpanded] = useState<string>();

  // `void` keeps the promise from being returned, since React takes an effect's return value for
  // its cleanup function.
  useEffect(() => void codeMgr.getInvitationCodeList(), [codeMgr]);

  // Kept in state so that one guarded function serves all rows and outlives a redraw. Built anew
  // at each render, it would lose track of a deletion still under way.
  const [remove] = useState(() =>
    singleFlight(async ({ id }: InvitationCodeEntry) => {
      const result = await codeMgr.deleteInvitationCode(id);
      // A refusal ends the run here, without the success message and the pause that follows it.
      if (!result.ok) return tellFailedChange(result);
      showToast('删除成功！');
      // The next code has moved under the finger.
      await wait(DOUBLE_TAP);
    }),
  );

  // Pressing the open row's button sets undefined and folds it; pressing any other puts that row's
  // code in its place.
  const toggle = ({ code }: InvitationCodeEntry) => (
    <Press
      label={`查看${code}的返点`}
      aria-expanded={code === expanded}
      style={styles.toggle}
      onPress={() => setExpanded(code === expanded ? undefined : code)}
    >
      <Txt size={13} tone="progress">
        查看
      </Txt>
      <FoldArrow open={code === expanded} size={14} />
    </Press>
  );

  // Editing is offered in rebate mode only; the QR picture and deleting are there in both modes.
  const actions = (entry: InvitationCodeEntry) => (
    <>
      <Action icon="qr-code" label={`${entry.code}的二维码`} onPress={() => showAgentQRCode(entry.qrcode)} />
      {isRebateMode ? (
        <Action icon="pencil" label={`修改${entry.code}`} onPress={() => showEditInviteCode(entry)} />
      ) : null}
      <Action icon="trash" label={`删除${entry.code}`} onPress={() => remove(entry)} />
    </>
  );

  // A column that doesn't apply is left as `false` in its place. So the table has two columns at
  // least, code and actions, and four if both conditions hold.
  const columns: (Column<InvitationCodeEntry> | false)[] = [
    { title: '邀请码', weight: 1.2, lines: 1, cell: (entry) => entry.code },
    !isOn(auth.siteConfig.registerIsDirectlyAgent) && {
      title: '类型',
      weight: 0.8,
      // Only type 1 reads as a user; any other value, a missing one included, reads as an agent.
      cell: (entry) => (entry.userType === 1 ? '用户' : '代理'),
    },
    isRebateMode && { title: '返点', cell: toggle },
    { title: '操作', weight: 1.8, cell: actions },
  ];

  return (
    <Table
      columns={columns}
      list={codeMgr.list}
      rowKey={(entry) => entry.code}
      openKey={expanded}
      detail={(entry) => <Rebates entry={entry} />}
      style={styles.table}
    />
  );
});

/**
 * The buttons stand side by side and share the cell's width up to the touch size, so `hitSlop` is
 * zero to keep their press areas from overlapping.
 */
const Action = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => unknown }) => (
  <Press label={label} hitSlop={0} style={styles.action} onPress={onPress}>
    <Icon name={icon} size={19} color={tones.muted} />
  </Press>
);

/**
 * At half the width each, two categories fit on a line. The defaults keep the word "undefined" out
 * of the text: a category without a rebate ends at the colon.
 */
const Rebates = ({ entry }: { entry: InvitationCodeEntry }) => (
  <View style={styles.rebates}>
    {asList(entry.rebateConfig).map(({ categoryId, categoryName = '', rebate = '' }) => (
      <Txt key={categoryId} size={13} figures style={styles.half}>{`${categoryName}:${rebate}`}</Txt>
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: { marginTop: space.small },
  toggle: { height: TOUCH_TARGET, marginVertical: -space.tiny, flexDirection: 'row', alignItems: 'center', gap: 2 },
  action: {
    flex: 1,
    maxWidth: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginVertical: -space.tiny,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rebates: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.small },
  half: { width: '50%' },
});
