/*
 * Lists the inbox page by page, with each row opening or deleting its message through the inbox
 * store. Messages is a component of its own inside SignedIn, so its load starts only once SignedIn
 * renders it.
 */
import { useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { SignedIn } from '@/app/session/SignedIn';
import { tellRefusal } from '@/app/session/tellRefusal';
import { homeStores } from '@/home/stores';
import { PagedListView } from '@/ui/lists/PagedListView';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { MessageRow } from './MessageRow';

export function InboxScreen() {
  return (
    <Screen title="站内信" scroll={false}>
      <SignedIn>
        <Messages />
      </SignedIn>
    </Screen>
  );
}

function Messages() {
  const { inbox } = useStores(homeStores);
  // Asked for on each mount; a pull goes through inbox.refresh instead.
  useEffect(() => void inbox.load(), [inbox]);
  // The list is keyed by messageId, which is also what opening and deleting pass on, so a row
  // stays tied to its message when others go.
  return (
    <PagedListView
      list={inbox.list}
      fullWidth
      rowKey={({ messageId }) => messageId}
      renderRow={(message) => (
        <MessageRow
          message={message}
          onOpen={() => navigate('InboxMessage', { messageId: message.messageId })}
          onDelete={async () => tellRefusal(await inbox.remove(message.messageId))}
        />
      )}
      empty={<EmptyView text="暂无记录" />}
      onRefresh={inbox.refresh}
    />
  );
}
