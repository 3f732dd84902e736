/*
 * Joins the stores of the agent screens into one value through `addStores`; screens hand it to
 * `useStores` and pick a store by key. The keys are what those screens destructure, so a renamed
 * key must change there too.
 */
import { addStores } from '@/app/lib/stores';
import { codeMgr } from './accounts/codeMgrStore';
import { agentCenter } from './agentCenterStore';
import { AgentBetDetailView } from './bets/betDetailViewStore';
import { AboutAgent } from './programme/aboutAgentStore';
import { shareFriend } from './share/shareFriendStore';
import { agentForm, agentFormDetail } from './statistics/statisticsStores';
import { teamManager } from './team/teamManagerStore';
import { AgentSalaryDetails } from './wages/salaryDetailsStore';

export const agentStores = addStores({
  agentCenter,
  AboutAgent,
  codeMgr,
  shareFriend,
  teamManager,
  AgentSalaryDetails,
  AgentBetDetailView,
  agentForm,
  agentFormDetail,
});
