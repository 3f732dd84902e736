/*
 * Two tabs built on the same form: one opens an account directly below the agent, the other makes
 * an invitation code. The form hands over the chosen terms, the tab sends them through a store and
 * then tells how it went. A failed request goes to tellFailedChange with the name of the page on
 * which the user can check whether it took effect after all.
 */
import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { watchTop } from '@/app/navigation/navigation';
import { tellFailedChange } from '@/app/session/tellFailedChange';
import { buildSettings } from '@/platform/buildSettings';
import { showToast } from '@/ui/dialogs/toast';
import { Txt } from '@/ui/text/Txt';
import type { Terms } from '../records';
import { agentStores } from '../stores';
import { AccountForm } from './AccountForm';
import { showGeneratedCode } from './codeDialogs';
import { FormRow, RowEntry } from './FormRow';

// The server numbers the two types one way for an account, and the other way for a code.
const ACCOUNT_TYPES = { agent: { key: 1, title: '代理' }, player: { key: 2, title: '玩家' } };
/**
 * Key 1 is a player here but an agent in ACCOUNT_TYPES, so the two tables can't be merged or
 * swapped.
 */
const CODE_TYPES = { player: { key: 1, title: '玩家' }, agent: { key: 2, title: '代理' } };

const isUserName = (text: string) => /^[\w-]{5,16}$/.test(text);

/** Opens an account below the agent. */
export function Create() {
  const { agentCenter } = useStores(agentStores);
  const [userName, setUserName] = useState('');

  async function create(terms: Terms) {
    const result = await agentCenter.createSubordinate({ userName, ...terms });
    if (result.ok) showToast('开户成功！');
    else tellFailedChange(result, '下级报表');
  }

  return (
    <AccountForm
      types={Object.values(ACCOUNT_TYPES)}
      firstType={ACCOUNT_TYPES.agent.key}
      submitText="立即开户"
      disabled={!isUserName(userName)}
      onSubmit={create}
    >
      <FormRow icon="user-round" label="用户名">
        <RowEntry
          label="用户名"
          placeholder="6-16之间由数字/字母/下划线组成"
          value={userName}
          onChange={(text) => setUserName(text.trim())}
        />
      </FormRow>
      <FormRow icon="lock" label="密码">
        <Txt tone="primary" selectable>{`初始密码为：${buildSettings.initialPassword}`}</Txt>
      </FormRow>
    </AccountForm>
  );
}

/** Makes a code by which others register below the agent. */
export function CodeGen() {
  const { agentCenter, codeMgr } = useStores(agentStores);

  async function showInviteQRCode(terms: Terms) {
    // Started before the request, because the user may leave while it runs. The dialog then
    // doesn't open over another page; a toast points to the list of codes instead.
    const isOnTop = watchTop();
    // Passing the request through `change` also reloads the list of codes, which has to show the
    // new one.
    const result = await codeMgr.change(agentCenter.generateInvitationCode(terms));
    if (!result.ok) return tellFailedChange(result, '邀请码管理');
    // The result tells only of success. The code itself was put into the store by
    // generateInvitationCode before that result came.
    const { code, qrcode } = agentCenter.invitationCode;
    if (code && isOnTop()) void showGeneratedCode(code, qrcode);
    else showToast('邀请码已生成，请在邀请码管理中查看');
  }

  return (
    <AccountForm
      types={Object.values(CODE_TYPES)}
      firstType={CODE_TYPES.agent.key}
      submitText="生成邀请码"
      onSubmit={showInviteQRCode}
    />
  );
}
