import { observer } from 'mobx-react-lite';
import { Fragment, useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { useReturn } from '@/app/navigation/useReturn';
import { homeStores } from '@/home/stores';
import type { SportType } from '@/results/resultStore';
import { showToast } from '@/ui/dialogs/toast';
import { PagedListView } from '@/ui/lists/PagedListView';
import { Row } from '@/ui/lists/Row';
import { GamePicture } from '@/ui/pictures/Disc';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Mark } from '@/ui/text/Txt';
import { SCROLL_END } from '@/ui/tokens/look';
import { kindOf } from '../shared/GameGrid';
import { openGame } from '../shared/openGame';
import { reload } from './reload';

/** The lobby's sports, or its e-sports. */
export const SportList = observer(function SportList({ isESport }: { isESport: boolean }) {
  const { lobby, auth } = useStores(homeStores);
  const list = isESport ? lobby.eSports : lobby.sports;
  useEffect(() => void list.refresh(), [list]);
  useReturn(() => void reload(list));

  function open(sport: SportType) {
    if (sport.platformId) openGame(sport, isESport ? 'eSports' : 'sports');
    else if (sport.status === 0) showToast('此球类暂未开放,敬请期待!');
    else void auth.navigateSport(sport);
  }

  return (
    <PagedListView
      list={list}
      rowKey={({ id, platformId }) => `${platformId}-${id}`}
      renderRow={(sport) => (
        <Row
          title={sport.name}
          note={isESport ? '即时电竞直播，掌握最新赛况' : <Events {...sport} />}
          picture={
            <GamePicture kind={kindOf(isESport ? sport : { ...sport, sportId: sport.id })} uri={sport.icon} size={30} />
          }
          arrow={sport.status === 1}
          line={sport !== list.rows.at(-1)}
          onPress={() => open(sport)}
        />
      )}
      empty={<EmptyView text="暂未开放，请联系客服" />}
      contentStyle={{ paddingBottom: SCROLL_END }}
      onRefresh={() => reload(list)}
    />
  );
});

/** How many events of each kind there are to bet on. */
function Events({ status, eventTypes = [] }: SportType) {
  if (status === 0) return '即将上线';
  return eventTypes.map(({ typeName, eventNum }) => (
    <Fragment key={typeName}>
      {typeName}{' '}
      <Mark tone="main" figures>
        {eventNum}
      </Mark>
      {'\u2003'}
    </Fragment>
  ));
}
