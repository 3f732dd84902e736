import { navigate } from '@/app/navigation/navigation';
import { ContactButton } from '@/app/session/ContactButton';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { NoticeStrip } from '@/ui/text/Hint';
import { Txt } from '@/ui/text/Txt';
import { rechargeFormStyles } from './rechargeFormStyles';

/** With the instructions at its right end, behind the records or customer service. */
export function RechargeHeader({ title, withRecords }: { title?: string; withRecords?: boolean }) {
  const icons = () => (
    <>
      {withRecords ? (
        <HeaderIcon packed icon="receipt-text" label="充值记录" onPress={() => navigate('RechargeRecordList')} />
      ) : (
        <ContactButton />
      )}
      <HeaderIcon packed icon="circle-question-mark" label="充值说明" onPress={() => navigate('RechargeInstruction')} />
    </>
  );
  return <PageHeader headerTitle={title} headerRight={icons} />;
}

export const RechargeTipsBar = ({ message }: { message: string }) => <NoticeStrip text={message} />;

export function Heading({ children }: { children: string }) {
  return (
    <Txt tone="muted" role="heading" style={rechargeFormStyles.heading}>
      {children}
    </Txt>
  );
}
