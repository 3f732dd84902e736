import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Outcome } from '@/app/lib/outcome';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { ContactButton } from '@/app/session/ContactButton';
import { SignedIn } from '@/app/session/SignedIn';
import { Press } from '@/ui/controls/Press';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Icon } from '@/ui/pictures/Icon';
import { Illustration, type IllustrationName } from '@/ui/pictures/illustrations';
import { Rings } from '@/ui/pictures/Rings';
import { Card } from '@/ui/screen/Card';
import { FailedView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { toBindingForm } from '@/wallet/payout/fundPasswordFirst';
import { AccountCard, type ShownAccount } from './AccountCard';

interface Props {
  title: string;
  load: () => Promise<Outcome>;
  accounts: ShownAccount[];
  picture: IllustrationName;
  noneText: string;
  addText: string;
  /** Whether one more can be bound beside those that are there. */
  takesMore?: boolean;
  openForm: () => void;
}

/** The payout accounts of one kind, and the way to bind one. */
export function PayoutList(props: Props) {
  return (
    <SignedIn title={props.title}>
      <Accounts {...props} />
    </SignedIn>
  );
}

const Accounts = observer(function Accounts(props: Props) {
  const { title, load, accounts, picture, noneText, addText, takesMore, openForm } = props;
  const { auth } = useStores();
  const { top } = useSafeAreaInsets();
  const { state, retry } = useLoad(load);
  const add = () => toBindingForm(openForm, { closing: true });

  return (
    <View style={styles.page}>
      <View style={[styles.band, { height: top + 140 }]}>
        <Rings x="85%" y={top + 130} />
      </View>
      <Screen
        header={<PageHeader isAlphaZero headerTitle={title} headerRight={() => <ContactButton />} />}
        backgroundColor="transparent"
        style={styles.content}
      >
        {accounts.map((account, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: masked numbers may look alike, and a card has no state
          <AccountCard key={place} {...account} holder={auth.user.realName ?? ''} />
        ))}
        {state === 'failed' ? (
          <Card style={styles.failed}>
            <FailedView onRetry={retry} />
          </Card>
        ) : accounts.length === 0 ? (
          <Card style={styles.inPlace}>
            {state === 'loading' ? (
              <Spinner size={24} word="加载中..." />
            ) : (
              <>
                <Illustration name={picture} />
                <Txt size={15} tone="muted" center style={styles.none}>
                  {noneText}
                </Txt>
                <PrimaryButton text={addText} onPress={add} />
              </>
            )}
          </Card>
        ) : takesMore ? (
          <AddMore text={addText} onPress={add} />
        ) : null}
      </Screen>
    </View>
  );
});

function AddMore({ text, onPress }: { text: string; onPress: () => unknown }) {
  return (
    <Press label={text} feedback="tint" style={styles.addMore} onPress={onPress}>
      <Icon name="plus" size={18} color={tones.primary} />
      <Txt size={16} tone="primary">
        {text}
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: surfaces.page },
  band: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: tones.primary },
  content: { gap: space.small, paddingTop: space.regular },
  inPlace: { minHeight: 272, alignItems: 'center', justifyContent: 'center', padding: space.large },
  failed: { paddingTop: 0 },
  none: { marginTop: space.regular, marginBottom: space.medium },
  addMore: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.tiny,
    marginHorizontal: space.regular,
    marginBottom: space.regular,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: surfaces.primaryDisabled,
    borderRadius: corners.field,
    backgroundColor: surfaces.card,
  },
});
