/*
 * Works out from the user's record and the site's settings what the member centre may offer. A
 * feature with a switch needs it on and must not be blocked for this user.
 */
import { SITE_CONFIG } from '@/app/lib/appConstants';
import { isOn, type SiteConfig, type UserRecord } from '@/app/lib/records';

/** What the member centre offers this user on this site. */
export function rightsOf(user: UserRecord, site: SiteConfig) {
  // An empty or missing identity doesn't count as real, just like 'guest'; any other value does,
  // 'special' included.
  const isRealUser = Boolean(user.identity) && user.identity !== 'guest';
  const isAllowed = (feature: keyof NonNullable<UserRecord['blockList']>) => !isOn(user.blockList?.[feature]);
  const hasCoupons = isOn(site.couponSwitch);
  return {
    isRealUser,
    hasCoupons,
    hasVip: isOn(user.vipSwitch),
    hasCashback: isOn(user.vipSwitch) && isOn(user.cleanBetSwitch) && isAllowed('vipRebate'),
    hasInterest: isOn(user.interestStatus) && isAllowed('interest'),
    hasMissions: site.missionSystemStatus === SITE_CONFIG.MISSION_SYSTEM_STATUS_ENUM.OPEN && isAllowed('mission'),
    hasCheckIn: Boolean(user.userName) && hasCoupons && isRealUser && isAllowed('coupon'),
    hasCouponRow: Boolean(user.userName) && isAllowed('coupon'),
    isAgent: isOn(user.isAgent),
  };
}
