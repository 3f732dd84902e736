import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate, openCard } from '@/app/navigation/navigation';
import { openOrders } from '@/app/session/orderList';
import { categoryName } from '@/lottery/engine/categories';
import { showCollection } from '@/lottery/engine/flatHelpers';
import type { Lottery } from '@/lottery/engine/lotteryStore';
import { lotteryStores } from '@/lottery/stores';
import { showPopover } from '@/ui/dialogs/popover';
import { HEADER_ICON, HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { TitleBox } from './TitleBox';

interface Props {
  /** What the screen was opened for. */
  record: Lottery;
  /** The play that shows, if there is one. */
  title: string;
  loading: boolean;
  /** Opens the choice of plays and settles when it has closed. */
  choosePlay: () => Promise<unknown>;
  onGoBack: () => void;
  gotoCart: () => void;
  onPressCollect: () => void;
}

/** The bar of a betting screen: back, the choice of plays, and the ways to what belongs to the lottery. */
export const Header = observer(function Header(props: Props) {
  const { record, title, loading, choosePlay, onGoBack, gotoCart, onPressCollect } = props;
  const { auth, lottery } = useStores(lotteryStores);
  const hasSaved = showCollection(record.categoryId, auth.isNormalUser);
  const hasSlip = lottery.betting.list.length > 0;
  return (
    <PageHeader
      onPressBack={onGoBack}
      rightWidth={HEADER_ICON * (1 + Number(hasSaved) + Number(hasSlip))}
      headerCenter={() =>
        loading ? (
          <Spinner tone="white" />
        ) : title ? (
          <View style={styles.chooser}>
            <Txt size={12} tone="white" bold maxFontSizeMultiplier={1} style={styles.word}>
              玩法
            </Txt>
            <TitleBox title={title} choose={choosePlay} />
          </View>
        ) : null
      }
      headerRight={() => (
        <>
          {hasSaved ? <HeaderIcon packed label="收藏方案" icon="star" onPress={onPressCollect} /> : null}
          {hasSlip ? <HeaderIcon packed label="投注单" icon="shopping-cart" onPress={gotoCart} /> : null}
          <HeaderIcon packed label="更多" icon="ellipsis" onPress={() => showMenu(record)} />
        </>
      )}
    />
  );
});

const showMenu = ({ id, categoryId }: Lottery) =>
  showPopover({
    actions: [
      {
        text: '走势图',
        icon: 'trending-up',
        onPress: () => navigate('Trend', { categoryId, lotteryId: id }),
      },
      {
        text: '近期开奖',
        icon: 'trophy',
        // A history may lie below this screen: going back to it would close the slip.
        onPress: () => openCard('DigitalListDetail', { lotteryId: id, categoryId }),
      },
      { text: '购彩记录', icon: 'receipt-text', onPress: () => openOrders('lottery') },
      {
        text: '玩法说明',
        icon: 'info',
        onPress: () =>
          navigate('DigitalPlayRule', {
            lotteryInfo: { lotteryId: id, id: categoryId, name: categoryName[categoryId] ?? '' },
          }),
      },
    ],
  });

const styles = StyleSheet.create({
  chooser: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  word: { width: 12, lineHeight: 13 },
});
