/*
 * Fits the shared filter form to three lists of bets: each screen tells it where the entries come
 * from, which filter is in force and where a confirmed one goes. Entries come from the home
 * stores, and the filter is read from and written to `orderScreen`. Confirming replaces the whole
 * record there, which is the sign for a list to load anew.
 */
import { observer } from 'mobx-react-lite';
import { useStores } from '@/app/lib/stores';
import { homeStores } from '@/home/stores';
import { orderStores } from '../stores';
import { FilterScreen } from './FilterScreen';
import { anyChoice, anyGame } from './orderScreenStore';

/** Entries of the lobby that the sports records don't know. */
const NO_SPORTS = [3200, 1893];

/**
 * Passes no `times`, so the form shows no dates, and `onConfirm` leaves out the empty ones it is
 * handed. Games already in the lobby aren't loaded again.
 */
export const OrderDigitalScreen = observer(function OrderDigitalScreen() {
  const { lobby, orderScreen } = useStores(homeStores, orderStores);
  return (
    <FilterScreen
      title="彩种"
      all={anyChoice()}
      load={() => (lobby.digitalGames.length > 0 ? undefined : lobby.loadDigitalGames())}
      choices={() => [anyChoice(), ...lobby.digitalGames]}
      stored={{ choice: orderScreen.screenDigital.digital }}
      onConfirm={(digital) => orderScreen.setScreenDigital({ digital })}
    />
  );
});

/**
 * The lobby's list stays whole; `NO_SPORTS` is taken out only for the picker, so an entry with the
 * id 1893 can't be chosen here. With nothing loaded, `choices` still holds the entry for all,
 * which is why the form waits at a length of 1 and not just at 0.
 */
export const OrderSportScreen = observer(function OrderSportScreen() {
  const { lobby, orderScreen } = useStores(homeStores, orderStores);
  const { sport: choice, times } = orderScreen.screenSports;
  return (
    <FilterScreen
      title="球类"
      all={anyChoice()}
      load={() => (lobby.sportGames.length > 0 ? undefined : lobby.loadSportGames())}
      choices={() => [anyChoice(), ...lobby.sportGames.filter(({ id }) => !NO_SPORTS.includes(id))]}
      stored={{ choice, times }}
      onConfirm={(sport, chosenTimes) => orderScreen.setScreenSport({ sport, times: chosenTimes })}
    />
  );
});

/**
 * Entries are told apart by `newId`, as two platforms may share an `id`; comparing by `id` would
 * pick the wrong one or leave the confirm button disabled. `videoFilterCategory` is offered as it
 * is, with no entry for all put in front here.
 */
export const VideoOrderFilter = observer(function VideoOrderFilter() {
  const { games, orderScreen } = useStores(homeStores, orderStores);
  const { video: choice, times } = orderScreen.screenVideoFilter;
  return (
    <FilterScreen
      title="电子"
      all={anyGame()}
      load={games.loadGameCategory}
      choices={() => games.videoFilterCategory}
      keyOf={({ newId }) => newId}
      stored={{ choice, times }}
      onConfirm={(video, chosenTimes) => orderScreen.setVfScreen({ video, times: chosenTimes })}
    />
  );
});
