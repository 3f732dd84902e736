/*
 * Lists the rows that lead from the member centre to its pages, each shown or left out by login
 * state, site configuration and the rights derived from both user and site. Two rows are wrapped
 * in views that carry refs from `MemberScreen`, through which the guide measures them. The menu
 * also loads the coupons, because one row shows how many are unused.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { contactService } from '@/app/session/contactService';
import { hallNameOf } from '@/app/session/siteConfig';
import { Row } from '@/ui/lists/Row';
import { Icon } from '@/ui/pictures/Icon';
import { tones } from '@/ui/tokens/look';
import { goToPage } from './goToPage';
import type { RowAnchor } from './MemberGuideOverlay';
import { rightsOf } from './rights';

/**
 * `MemberScreen` creates both refs and also gives them to the guide. A ref stays null while the
 * rights leave its row out.
 */
interface Props {
  checkInRow: RowAnchor;
  couponRow: RowAnchor;
  isFocused: boolean;
}

/** The rows of the member centre, in groups. */
export const MemberMenu = observer(function MemberMenu({ checkInRow, couponRow, isFocused }: Props) {
  const { auth, Coupon } = useStores();
  const { user, isLogin, siteConfig } = auth;
  const rights = rightsOf(user, siteConfig);
  // Turns false when the screen loses focus and true on return, so the coupons are requested anew
  // each time somebody comes back.
  const countsCoupons = rights.hasCheckIn && isFocused;
  useEffect(() => {
    if (countsCoupons) void Coupon.getAllCouponList();
  }, [countsCoupons, Coupon]);

  // The agent row is missing only for visitors who aren't logged in on a site where
  // `registerIsDirectlyAgent` is on. `collapsable={false}` keeps Android from flattening the
  // wrapping views away, which would leave nothing to measure. The coupon badge depends on
  // `hasCheckIn` because the list is loaded here under that right alone.
  return (
    <View style={styles.menu}>
      {isLogin || !isOn(siteConfig.registerIsDirectlyAgent) ? (
        <Row
          icon="users-round"
          title={rights.isAgent ? '我的团队（代理中心）' : '成为代理'}
          style={styles.alone}
          onPress={() => goToPage('AgentCenter')}
        />
      ) : null}
      {rights.hasCheckIn ? (
        <View ref={checkInRow} collapsable={false} style={styles.alone}>
          <Row
            icon="calendar-check"
            title="每日签到"
            value={<Icon name="gift" size={20} color={tones.primary} />}
            onPress={() => navigate('Attendance')}
          />
        </View>
      ) : null}
      {rights.hasCouponRow ? (
        <View ref={couponRow} collapsable={false}>
          <Row
            icon="ticket-percent"
            title="我的优惠券"
            badge={rights.hasCheckIn ? Coupon.couponList.get('unused')?.length : undefined}
            onPress={() => navigate('CouponPage')}
          />
        </View>
      ) : null}
      {isLogin && isOn(siteConfig.interactivehallStatus) ? (
        <Row icon="messages-square" title={hallNameOf(siteConfig)} onPress={() => goToPage('ChatLobby')} />
      ) : null}
      <Row
        icon="shield-check"
        title="安全中心"
        value={securityText(rights.isRealUser, isOn(user.isSetFundPassword))}
        onPress={() => goToPage('Security', '安全中心')}
      />
      <Row icon="circle-dollar-sign" title="奖金详情" onPress={() => goToPage('BonusDetail', '奖金详情')} />
      <Row icon="circle-question-mark" title="帮助与反馈" onPress={() => goToPage('HelpFeedBack', '帮助与反馈')} />
      <Row icon="headphones" title="联系客服" line={false} onPress={contactService} />
    </View>
  );
});

/**
 * The login comes first: whoever isn't a real user gets that hint, whatever the second argument
 * says. With a fund password set, the row has no value.
 */
function securityText(isRealUser: boolean, hasFundPassword: boolean): string | undefined {
  if (!isRealUser) return '请先登录';
  return hasFundPassword ? undefined : '请设置资金密码';
}

/**
 * `alone` puts a gap of 10 below a row, which sets it apart from the next group.
 */
const styles = StyleSheet.create({
  // Room for the lobby's button, which stands out above the tab bar.
  menu: { marginTop: 10, marginBottom: 80 },
  alone: { marginBottom: 10 },
});
