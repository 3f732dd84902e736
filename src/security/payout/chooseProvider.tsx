import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { Outcome } from '@/app/lib/outcome';
import { useLoad } from '@/app/lib/useLoad';
import { showSheet } from '@/ui/dialogs/sheet';
import { Row } from '@/ui/lists/Row';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { LoadingView } from '@/ui/screen/Spinner';
import { corners } from '@/ui/tokens/look';
import { PayoutPicture } from '@/wallet/payout/PayoutPicture';
import type { PayoutAccount } from '@/wallet/payout/payoutAccount';

interface Choice<Provider> {
  title: string;
  /** Reads them from their store, so that the sheet follows it. */
  providers: () => Provider[];
  /** For a sheet that opens before there are any. */
  load: () => Promise<Outcome>;
}

/** A sheet of banks, or of wallets and chains. Undefined when it is closed without a choice. */
export function chooseProvider<Provider extends PayoutAccount>({ title, ...choice }: Choice<Provider>) {
  return showSheet<Provider>({ title, render: (answer) => <Providers {...choice} onChoose={answer} /> });
}

type ProvidersProps<Provider> = Omit<Choice<Provider>, 'title'> & { onChoose: (provider: Provider) => unknown };

const Providers = observer(function Providers<Provider extends PayoutAccount>(props: ProvidersProps<Provider>) {
  const providers = props.providers();
  if (providers.length === 0) return <NoProviders load={props.load} />;
  return (
    <View style={styles.rows}>
      {providers.map((provider, place) => (
        <Row
          key={`${provider.type}:${provider.id}`}
          picture={<PayoutPicture uri={provider.image} size={30} />}
          title={provider.displayName ?? provider.name ?? ''}
          arrow={false}
          line={place < providers.length - 1}
          style={styles.row}
          onPress={() => props.onChoose(provider)}
        />
      ))}
    </View>
  );
});

function NoProviders({ load }: { load: () => Promise<Outcome> }) {
  const { state, retry } = useLoad(load);
  return (
    <View style={styles.inPlace}>
      {state === 'loading' ? <LoadingView /> : state === 'failed' ? <FailedView onRetry={retry} /> : <EmptyView />}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { overflow: 'hidden', borderRadius: corners.card },
  row: { minHeight: 50 },
  inPlace: { minHeight: 300 },
});
