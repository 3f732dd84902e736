import type { ComponentType } from 'react';
import { jumpToLogin } from '@/app/navigation/jumpToLogin';
import { beginJump, navigate } from '@/app/navigation/navigation';
import { serverMark } from '@/app/net/domains';
import {
  type FailureReport,
  LOGIN_REQUIRED_CODES,
  LOGOUT_ERROR_CODES,
  MAINTENANCE,
  PASSWORD_PAGE,
  REGION_BLOCKED,
  type ReplyEnvelope,
  SILENT_ERROR_CODES,
  TRIAL_OVER,
} from '@/app/net/failures';
import { connect, type TransportFailure } from '@/app/net/transport';
import { auth } from '@/app/session/auth';
import { isAway } from '@/platform/appState';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { showToast, showToastLater, toastHolder } from '@/ui/dialogs/toast';
import { appState } from './appStateStore';
import { GuestTrialExpiredDialog } from './errors/GuestTrialExpiredDialog';
import { type MaintenanceData, MaintenanceNotice } from './errors/MaintenanceNotice';
import { PasswordInitializerDialog } from './errors/PasswordInitializerDialog';
import { RegionBlockedNotice, type RegionData } from './errors/RegionBlockedNotice';
import { isServerDialog, ServerDialog } from './errors/ServerDialog';

/** The one place where a failed request becomes something that the user sees. */
export function handleRequestError({ error, reply, quiet, reads }: FailureReport) {
  if (isAway(appState.appState)) return;
  const tell: Tell = (text) => (reads ? showToastLater(text, { givesWay: true }) : showToast(text));
  if (reply?.errorcode) refused(reply, tell, quiet);
  else if (reply && !quiet) emptyReply(reply, tell);
  else if (error) exchangeFailed(error, tell, quiet);
}

type Tell = (text: string) => void;

function exchangeFailed(error: Error, tell: Tell, quiet?: boolean) {
  const body = (error as TransportFailure).response?.data as ReplyEnvelope | undefined;
  if (body && LOGOUT_ERROR_CODES.includes(Number(body.errorcode))) return refused(body, tell);
  if (body?.errorcode === MAINTENANCE) showMaintenance(body);
  if (quiet) return;
  const { message } = error;
  const mark = serverMark();
  if (body?.errorcode) tell(`${mark} - ${body.message || message}`);
  else if (message === 'Network Error') tell('网络异常,请检查网络!');
  else if (message.includes('timeout')) tell(`${mark} - 请求超时${connect.timeout / 1000}秒`);
  else if (message.includes('code 500')) tell(`${mark} - code:500,请检查网络或联系客服!`);
  else if (/429|403/.test(message)) return;
  else if (message) tell(`${mark} 服务器异常,\n请稍候重试。`);
  else tell('请求失败,请重试!');
}

/** Codes with an action of their own act whether or not the request was a quiet one. */
function refused(reply: ReplyEnvelope, tell: Tell, quiet?: boolean) {
  const { errorcode = 0, data } = reply;
  const message = reply.message ?? '';
  if (LOGOUT_ERROR_CODES.includes(errorcode)) {
    auth.sessionLost();
    beginJump();
    // Somebody may have come in while it showed.
    showToast(message || '请先登录', { onHidden: () => auth.isLogin || navigate('Login') });
  } else if (errorcode === REGION_BLOCKED) {
    replaceToast(() => <RegionBlockedNotice message={message} data={data as RegionData} />);
  } else if (errorcode === TRIAL_OVER) {
    auth.sessionLost();
    replaceToast(GuestTrialExpiredDialog);
  } else if (LOGIN_REQUIRED_CODES.includes(errorcode)) {
    jumpToLogin();
  } else if (errorcode === MAINTENANCE) {
    showMaintenance(reply);
  } else if (SILENT_ERROR_CODES.includes(errorcode)) {
    return;
  } else if (errorcode === PASSWORD_PAGE) {
    replaceToast(PasswordInitializerDialog);
  } else if (isServerDialog(data)) {
    replaceToast(() => <ServerDialog {...data} />);
  } else if (!quiet) {
    tell(message ? `${serverMark()} - ${message}` : '请求失败,请重试!');
  }
}

/** A dialog says more than the toast that a screen may have shown about the same failure. */
function replaceToast(Dialog: ComponentType) {
  toastHolder.clear();
  // The refusal may be the reason why a stored session ends a moment later.
  void openDialog<void>({ slot: 'modal', otherwise: undefined, outlastsUser: true, render: () => <Dialog /> });
}

const showMaintenance = ({ message = '', data }: ReplyEnvelope) =>
  replaceToast(() => <MaintenanceNotice message={message} data={data as MaintenanceData} />);

/** A reply that neither succeeds nor says why not. */
function emptyReply({ data }: ReplyEnvelope, tell: Tell) {
  if (Array.isArray(data)) {
    if (data.length === 0) tell('服务端信息返回异常: 空阵列');
    return;
  }
  const hasContent =
    typeof data === 'string' ? data !== '' : typeof data === 'object' && data && Object.keys(data).length;
  if (!hasContent) tell('服务端信息返回异常: 空物件');
}
