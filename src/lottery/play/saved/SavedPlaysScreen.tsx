import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isEmptyReply } from '@/app/lib/asRecord';
import { useStores } from '@/app/lib/stores';
import { useBackControl } from '@/app/navigation/backControl';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { useNewSession } from '@/app/navigation/useVisit';
import { lotteryStores } from '@/lottery/stores';
import { closeDialog } from '@/ui/dialogs/dialogStack';
import { showToast } from '@/ui/dialogs/toast';
import { RecycledList } from '@/ui/lists/RecycledList';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { HEADER_ICON, HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { LoadingView } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { BettingIssueBar } from '../shared/BettingIssueBar';
import { leaveEditing } from './leaveEditing';
import { SavedPlayRow } from './SavedPlayRow';
import { SavedPlaySearchBar } from './SavedPlaySearchBar';
import { SavedPlaysFooter } from './SavedPlaysFooter';
import { rowsOf } from './savedPlayRows';
import { GroupRow, SubPlayRow } from './sectionRows';

/** "收藏方案": the bets that the player keeps, to bet them again or to change them. */
export const SavedPlaysScreen = observer(function SavedPlaysScreen() {
  const { id } = useParams('Collect');
  const { auth, lottery } = useStores(lotteryStores);
  const { savedPlays, savedPlaysEditor: editor, summary } = lottery.flat;
  const { isEditingCollections, onToggleIsEditingCollections, resetCollections } = editor;
  const [state, setState] = useState<'loading' | 'failed' | 'success'>('loading');
  const [closed, setClosed] = useState<readonly string[]>([]);
  const { leave } = useBackControl(back);

  const load = useCallback(async () => {
    setState('loading');
    setState((await savedPlays.getCollections(id)).ok ? 'success' : 'failed');
  }, [savedPlays, id]);
  useEffect(() => {
    void load();
    return resetCollections;
  }, [load, resetCollections]);
  useNewSession(() => auth.isLogin && load());

  function back() {
    // A browser's back button gets here while numbers are picked anew, too.
    if (editor.selectedCollection) closeDialog('sheet');
    else if (isEditingCollections) leaveEditing(savedPlays, editor);
    else leave();
  }

  function addToSlip() {
    // Without their names nobody can read what he is about to bet on.
    if (isEmptyReply(savedPlays.playIdMapping)) {
      void load();
      return showToast('加载失败，请重试');
    }
    savedPlays.addToBetting();
    resetCollections();
    navigate('Betting', { id });
  }

  const toggle = (title: string) =>
    setClosed(closed.includes(title) ? closed.filter((one) => one !== title) : [...closed, title]);

  return (
    <Screen
      scroll={false}
      header={
        <PageHeader
          headerCenter={() => (
            <Txt role="heading" size={17} bold tone="white" lines={1} maxFontSizeMultiplier={1} style={styles.title}>
              {summary.gameName}-收藏方案
            </Txt>
          )}
          onPressBack={back}
          rightWidth={2 * HEADER_ICON}
          headerRight={() => (
            <>
              {isEditingCollections ? null : (
                <HeaderIcon packed label="编辑" icon="pencil" onPress={onToggleIsEditingCollections} />
              )}
              <HeaderIcon packed label="说明" icon="circle-question-mark" onPress={() => navigate('CollectionHelp')} />
            </>
          )}
        />
      }
      footer={<SavedPlaysFooter addToSlip={addToSlip} />}
    >
      <BettingIssueBar lotteryId={id} />
      <RecycledList
        data={rowsOf(editor.sections, closed)}
        keyExtractor={({ key }) => key}
        getItemType={({ kind }) => kind}
        renderItem={({ item }) =>
          item.kind === 'group' ? (
            <GroupRow section={item.section} isOpen={!closed.includes(item.section.title)} toggle={toggle} />
          ) : item.kind === 'subPlay' ? (
            <SubPlayRow title={item.title} />
          ) : (
            <SavedPlayRow key={item.key} play={item.play} />
          )
        }
        ListHeaderComponent={<SavedPlaySearchBar />}
        ListEmptyComponent={
          state === 'loading' ? (
            <LoadingView />
          ) : state === 'failed' ? (
            <FailedView onRetry={load} />
          ) : (
            <EmptyView text="收藏清单里找不到相关的玩法" />
          )
        }
        // The search bar above the plays folds away: what follows moves up.
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  title: { flexShrink: 1, marginRight: 5 },
  list: { paddingBottom: space.regular },
});
