import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { STATUS } from '@/app/lib/appConstants';
import { useViewport } from '@/platform/viewport';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { CardTitle, SheetCard } from './DialogCard';
import { closeDialog, openDialog } from './dialogStack';

const { ALL, SETTLE, UNSETTLE } = STATUS.ORDER_LIST_CATEGORY;

interface OrderSummary {
  title?: string;
  /** Number of orders. */
  total?: number;
  betAmount?: number | string;
  betValidAmount?: number | string;
  /** What can be won, or what was won or lost. */
  displayAmount?: number | string;
  /** The tab whose orders are summed up. */
  status?: number | string;
}

/** The sheet with the totals of a list of sports orders. */
export const orderSummaryHolder = {
  showModal(summary: OrderSummary) {
    void openDialog<void>({
      slot: 'orderSummary',
      place: 'foot',
      label: summary.title,
      otherwise: undefined,
      onTapOutside: 'close',
      render: (answer) => <Summary {...summary} onClose={() => answer()} />,
    });
  },
  hideModal: () => closeDialog('orderSummary'),
};

function Summary(summary: OrderSummary & { onClose: () => unknown }) {
  const {
    title = '',
    total = 0,
    betAmount = 0,
    betValidAmount = 0,
    displayAmount = 0,
    status = ALL,
    onClose,
  } = summary;
  const { bottom } = useSafeAreaInsets();
  const { width } = useViewport();
  return (
    <SheetCard style={{ height: (width * 475) / 375 + bottom }}>
      <CardTitle plain text={title} size={18} onClose={onClose} style={styles.header} />
      <View style={styles.separator} />
      <Line label="投注数" value={`${total}筆`} />
      <Line label="总投注" value={betAmount} />
      {status === UNSETTLE ? <Line label="总可贏" value={displayAmount} isResult /> : null}
      {status === SETTLE ? (
        <>
          <Line label="总有效" value={betValidAmount} />
          <Line label="总输赢" value={displayAmount} isResult />
        </>
      ) : null}
    </SheetCard>
  );
}

function Line({ label, value, isResult }: { label: string; value: number | string; isResult?: boolean }) {
  const isWon = isResult && Number(value) > 0;
  return (
    <View style={styles.line}>
      <Txt tone="muted">{label}</Txt>
      <Txt figures bold={isResult} tone={isWon ? 'primary' : 'main'}>
        {isWon ? `+${value}` : value}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 50 },
  separator: { height: StyleSheet.hairlineWidth, marginHorizontal: space.regular, backgroundColor: surfaces.line },
  line: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
  },
});
