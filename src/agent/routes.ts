/*
 * Declares the agent screens twice over: their parameters for the type checker and their
 * components for the navigator. The two lists use the same names, so a new screen needs an entry
 * in both, as well as an export of the name given to lazyScreen.
 */
import type { Figure } from '@/app/lib/records';
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';
import type { DateSpan, WageTypeEntry } from './records';

/** Without a name it is the whole team. */
type MemberParams = { userName?: string } | undefined;
/**
 * The type may be left out, so a wage screen has to cope without one.
 */
type WageParams = Partial<Pick<WageTypeEntry, 'type'>>;

/**
 * Merges these names into the app's shared Routes interface. It exists for the compiler alone and
 * leaves nothing behind at run time.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    AgentCenter: { title?: string } | undefined;
    AboutAgent: undefined;
    ProxyStatements: undefined;
    TransactionDetails: MemberParams;
    Subaccount: undefined;
    ShareFriends: undefined;
    TeamManager: undefined;
    AgentSalaryDetails: undefined;
    /** With the agent's own figures, which say what level he has reached. */
    AgencySalaryGrade: WageParams & { userCount?: Figure; betAmount?: Figure };
    AgentSalaryHistory: WageParams;
    AgentBetDetail: MemberParams;
    ReportForm: undefined;
    /**
     * The one entry with required fields: both days must be given.
     */
    ReportDetails: DateSpan;
    AgentDatepicker: undefined;
  }
}

/**
 * Each import sits inside a function, so a screen's module is not loaded until that function is
 * called. The second argument is a plain string and has to match the export's name exactly.
 */
export const agentScreens: ScreenTable = {
  AgentCenter: lazyScreen(() => import('./centre/AgentCenterScreen'), 'AgentCenterScreen'),
  AboutAgent: lazyScreen(() => import('./programme/AboutAgentScreen'), 'AboutAgentScreen'),
  ProxyStatements: lazyScreen(() => import('./report/ProxyStatementsScreen'), 'ProxyStatementsScreen'),
  TransactionDetails: lazyScreen(() => import('./team/TransactionDetailsScreen'), 'TransactionDetailsScreen'),
  Subaccount: lazyScreen(() => import('./accounts/SubaccountScreen'), 'SubaccountScreen'),
  ShareFriends: lazyScreen(() => import('./share/ShareFriendsScreen'), 'ShareFriendsScreen'),
  TeamManager: lazyScreen(() => import('./team/TeamManagerScreen'), 'TeamManagerScreen'),
  AgentSalaryDetails: lazyScreen(() => import('./wages/AgentSalaryDetailsScreen'), 'AgentSalaryDetailsScreen'),
  AgencySalaryGrade: lazyScreen(() => import('./wages/AgencySalaryGradeScreen'), 'AgencySalaryGradeScreen'),
  AgentSalaryHistory: lazyScreen(() => import('./wages/AgentSalaryHistoryScreen'), 'AgentSalaryHistoryScreen'),
  AgentBetDetail: lazyScreen(() => import('./bets/AgentBetDetailScreen'), 'AgentBetDetailScreen'),
  ReportForm: lazyScreen(() => import('./statistics/ReportFormScreen'), 'ReportFormScreen'),
  ReportDetails: lazyScreen(() => import('./statistics/ReportDetailsScreen'), 'ReportDetailsScreen'),
  AgentDatepicker: lazyScreen(() => import('./statistics/AgentDatepickerScreen'), 'AgentDatepickerScreen'),
};
