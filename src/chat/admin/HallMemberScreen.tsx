import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { goBack } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { TextButton } from '@/ui/controls/buttons';
import { SearchBox } from '@/ui/fields/SearchBox';
import { PagedRows } from '@/ui/lists/PagedListView';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import { HallMemberRow } from './HallMemberRow';
import type { HallMember, MemberListKind, MemberRight } from './hallMembers';

const KINDS: Record<MemberListKind, { title: string; status?: 'online'; right?: MemberRight }> = {
  OnlineMember: { title: '在线成员', status: 'online' },
  AllMember: { title: '所有成员' },
  Banned: { title: '用户列表', right: 'chat' },
  RemoveLogin: { title: '用户列表', right: 'login' },
};

/** A member, or the title of a group. */
type Line = HallMember | string;

/** A hall's members; in two of its kinds an administrator mutes or removes them. */
export const HallMemberScreen = () => (
  <SignedIn title="用户列表">
    <Members />
  </SignedIn>
);

const Members = observer(function Members() {
  const { hallId, hallMembers } = useStores(chatStores).InteractiveMsg;
  const { list, keyword, sections, itemCount, search } = hallMembers;
  const { title, status, right } = KINDS[useParams('InteractiveHallMember').from ?? 'AllMember'];
  useEffect(() => {
    void hallMembers.getHallUsers(hallId, status);
    return hallMembers.clearHallMembers;
  }, [hallMembers, hallId, status]);

  const isLoaded = list.state === 'success' || list.rows.length > 0;
  const lines = isLoaded ? sections.flatMap((section): Line[] => [section.title, ...section.data]) : [];

  return (
    <Screen title={title} scroll={false}>
      <View style={styles.search}>
        <SearchBox label="搜索用户名" placeholder="输入你要搜索的用户名" value={keyword} onChange={search} />
        <TextButton text="取消" tone="muted" onPress={goBack} />
      </View>
      <Txt size={13} tone="muted" style={styles.count}>
        符合搜寻结果 ： {itemCount} 人
      </Txt>
      <PagedRows
        list={list}
        rows={lines}
        isFiltered={keyword !== ''}
        rowKey={(line) => (typeof line === 'string' ? `group ${line}` : line.userName)}
        rowKind={(line) => typeof line}
        renderRow={(line) =>
          typeof line === 'string' ? (
            <Txt size={13} tone="muted" role="heading" style={styles.group}>
              {line}
            </Txt>
          ) : (
            <HallMemberRow member={line} right={right} />
          )
        }
        endText="-- 暂无更多数据 --"
      />
    </Screen>
  );
});

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.regular,
    paddingTop: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  count: { top: 0, paddingVertical: space.small, paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  group: { paddingVertical: 8, paddingHorizontal: space.regular },
});
