/**
 * The screens that are not there yet, and the only place that knows of them. Whoever builds one moves its name to the
 * `routes.ts` of its feature; with the last of them this file goes.
 */
const unbuiltRoutes = [
  // agent
  'AboutAgent',
  'AgentCenter',
  'Subaccount',
  'TeamManager',
  'AgentDatepicker',
  'ReportForm',
  'ReportDetails',
  'AgencySalaryGrade',
  'AgentSalaryDetails',
  'AgentSalaryHistory',
  'AgentBetDetail',
  'ProxyStatements',
  'TransactionDetails',
  'ShareFriends',
] as const;

type UnbuiltRoutes = Record<(typeof unbuiltRoutes)[number], object | undefined>;

declare module '@/app/navigation/routes' {
  interface Routes extends UnbuiltRoutes {}
}

let tell: () => void = () => undefined;

/** The root says how the user is told. */
export function onUnbuilt(listener: () => void) {
  tell = listener;
}

/** True, and the user told, when the route has no screen yet. */
export function refuseUnbuilt(name: string): boolean {
  const isUnbuilt = (unbuiltRoutes as readonly string[]).includes(name);
  if (isUnbuilt) tell();
  return isUnbuilt;
}
