import { addStores } from '@/app/lib/stores';
import { sports } from '@/sports/shared/sportsStore';
import { vorselFetch } from './fetchStore';
import { singleLeague } from './match/singleLeagueStore';
import { vorselBet } from './slip/betStore';

export const vorselStores = addStores({
  vorselSports: { bet: vorselBet, fetch: vorselFetch, teamIcon: sports, singleLeague },
});
