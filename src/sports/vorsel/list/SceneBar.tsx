import { observer } from 'mobx-react-lite';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { eventConfig } from '../odds/vocabulary';
import { vorselStores } from '../stores';
import { CollapseAllButton, FilterBottomButton, FilterDivider, FilterIcon, LeagueFilterBar } from '../widgets/filters';
import type { MatchList } from './matchList';

interface Props {
  onSport: (engName: string) => void;
  /** Over outrights, which have neither days nor play types nor a search, there is none. */
  matches?: { list: MatchList; isPickerOpen: boolean; togglePicker: () => void };
}

/** The sports of the event type, and the filters of its list. */
export const SceneBar = observer(function SceneBar({ onSport, matches }: Props) {
  const { fetch } = useStores(vorselStores).vorselSports;
  const sports = fetch.updatedEventType?.data ?? [];
  const days = fetch.hasDays ? matches : undefined;
  return (
    <LeagueFilterBar
      topData={sports.map(({ engName, name, eventNum = 0 }) => ({ key: engName, title: `${name} ${eventNum}` }))}
      value={fetch.sportType}
      onChange={onSport}
    >
      <FilterBottomButton
        title={days ? fetch.updatedDate.name : '全部'}
        icon={days?.isPickerOpen ? 'chevron-up' : 'chevron-down'}
        isSelected={days?.isPickerOpen}
        onPress={days?.togglePicker}
      />
      <FilterDivider />
      {eventConfig.map(({ tabTitle, purePlayTypeKey }) => (
        <FilterBottomButton
          key={purePlayTypeKey}
          title={tabTitle}
          isSelected={matches?.list.purePlayTypeKey === purePlayTypeKey}
          onPress={matches && (() => matches.list.selectTab(purePlayTypeKey))}
        />
      ))}
      <FilterDivider />
      <FilterIcon icon="search" label="搜索" onPress={matches && (() => navigate('LeagueSearcher'))} />
      <CollapseAllButton />
    </LeagueFilterBar>
  );
});
