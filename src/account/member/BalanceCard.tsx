/*
 * Draws the card with the balance, for those who are logged in, above a row of buttons that lead
 * to the pages for moving money. The stores decide what is in it: `auth` gives the balance,
 * `recharge` whether the direct way joins the other two. The list of ways then determines the
 * widths, and both are read by the same index when the row is drawn.
 */
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { balanceText } from '@/app/lib/money';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { RefreshSpinner } from '@/ui/controls/RefreshSpinner';
import { sharesOf } from '@/ui/lists/sharesOf';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Card, Divider } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { Colors } from '@/ui/tokens/palette';
import { walletStores } from '@/wallet/stores';
import { goToPage, type MemberPage } from './goToPage';

/**
 * `page` is also the React key in the row, so no two ways may share one. Without a `color`, icon
 * and title take the primary one.
 */
interface MoneyWay {
  icon: IconName;
  title: string;
  page: MemberPage;
  color?: string;
}

const WAYS: MoneyWay[] = [
  { icon: 'arrow-up-from-line', title: '提现', page: 'WithDraw' },
  { icon: 'arrow-down-to-line', title: '充值', page: 'Recharge' },
];
/**
 * Kept apart from `WAYS` because it is offered only while the configuration has `isDirect` on.
 */
const DIRECT: MoneyWay = {
  icon: 'arrow-left-right',
  title: '免提直充',
  page: 'RechargeInsteadWithdraw',
  color: '#ff7500',
};

/** How far the card reaches up into the red of the header. */
export const overlap = (isLogin: boolean) => (isLogin ? 80 : 26);

/** What the user has, and the ways for money to come and go. `spin` turns the balance's refresh mark once. */
export const BalanceCard = observer(function BalanceCard({ spin }: { spin: boolean }) {
  const { auth, recharge } = useStores(walletStores);
  // The length of this text picks its size: up to 12 characters are written at 30, 13 to 16 at 24,
  // and from 17 on at 18.
  const balance = balanceText(auth.user.accountBalance, 3);
  // A new array instead of a push: `WAYS` outlives the render, and pushing would add the direct
  // way once more each time. In the widths below, a title of two characters asks for at least 40 +
  // 16 * 2 = 72, one of four for 104.
  const ways = isOn(recharge.rechargeInsteadWithdrawConfig.isDirect) ? [...WAYS, DIRECT] : WAYS;
  // Equal shares, unless the longest title needs more on a narrow phone.
  const widths = sharesOf(
    useViewport().width - 4 * space.regular,
    ways.map(({ title }) => ({ minWidth: 40 + 16 * title.length })),
  );
  // The negative margin must equal the bottom padding of `MemberHeader`, which calls `overlap`
  // with the same `isLogin`: 80 with a balance, 26 without. In `onSpin`, the second argument is
  // true only when a tap caused the turn, not a return to the screen.
  return (
    <Card style={[styles.card, { marginTop: -overlap(auth.isLogin) }]}>
      {auth.isLogin ? (
        <>
          <Txt size={13} tone="muted" style={styles.label}>
            余额（元）
          </Txt>
          <View style={styles.balance}>
            <Txt size={sizeOf(balance)} bold figures lines={1}>
              {balance}
            </Txt>
            <RefreshSpinner
              spin={spin}
              onSpin={(reason) => auth.refreshBalance('MEMBER', reason === 'Press', auth.isGuest)}
            />
          </View>
          <Divider />
        </>
      ) : null}
      <View style={styles.ways}>
        {ways.map(({ icon, title, page, color = Colors.primary }, place) => (
          <Fragment key={page}>
            {place > 0 ? <View style={styles.separator} /> : null}
            <Press
              label={title}
              style={[styles.way, { flexBasis: widths[place] }]}
              onPress={() => goToPage(page, title)}
            >
              <Icon name={icon} size={20} line={2} color={color} />
              <Txt size={16} bold lines={1} style={{ color }}>
                {title}
              </Txt>
            </Press>
          </Fragment>
        ))}
      </View>
    </Card>
  );
});

/** A long sum is written smaller, never cut off, on the narrowest phones too. */
const sizeOf = (sum: string) => (sum.length < 13 ? 30 : sum.length < 17 ? 24 : 18);

/**
 * The line of the balance is 36 high for each of the three text sizes, so a longer sum doesn't
 * move the buttons below.
 */
const styles = StyleSheet.create({
  card: { marginBottom: space.small, paddingVertical: 0 },
  label: { marginTop: space.regular },
  balance: { height: 36, flexDirection: 'row', alignItems: 'center', gap: space.small, marginBottom: space.small },
  ways: { height: 52, flexDirection: 'row', alignItems: 'center' },
  way: {
    flexShrink: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.tiny,
  },
  separator: { width: StyleSheet.hairlineWidth, height: 22, backgroundColor: surfaces.arrow },
});
