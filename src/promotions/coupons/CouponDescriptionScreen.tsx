import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { NumberedLines } from '@/ui/lists/NumberedLines';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

const RULES = {
  '优惠券的获取：': ['优惠券可通过活动、每日签到及客服补偿获得，系统会自动发放到您的账户，无需兑换。'],
  '优惠券的使用：': [
    '每张优惠券仅可使用一次，不找零，不可兑换、折现或提现，仅限在本平台使用。',
    '充值券在充值时额外加赠券面金额；投注券在投注时抵扣券面金额。',
    '无门槛的优惠券，投注或充值金额须达到券面金额的两倍方可使用。',
    '每笔订单限用一张优惠券，未抵扣完的差额不予发放或退还。',
    '优惠券（含新人优惠券）仅可抵扣其使用节点允许的金额，不可用于特殊彩种，也不与其他优惠同时使用。',
    '每张优惠券的具体使用条件，以该券的详细说明为准。',
    '优惠券须在有效期内使用，过期作废。',
    '投注或充值时，系统会列出可用的优惠券，您只需选择一张并确认即可。',
  ],
  '优惠券失效：': [
    '超过有效期的优惠券自动失效。',
    '已用于订单的优惠券不予退还，订单撤销时也不退还。',
    '优惠券不得出售或转让，一经发现并查实即予作废。',
    '涉及刷单或其他违规行为的优惠券，一经发现并查实即予作废。',
    '如有其他疑问，请联系在线客服。',
  ],
};

export function CouponDescriptionScreen() {
  return (
    <Screen title="优惠券说明" backgroundColor={surfaces.card} style={styles.page}>
      {Object.entries(RULES).map(([title, rules], place) => (
        <Fragment key={title}>
          <Txt bold role="heading" style={styles.title}>
            {place + 1}. <Mark tone="primary">{title}</Mark>
          </Txt>
          <NumberedLines
            lines={rules.map((text) => ({ text }))}
            number={(count) => `${count}）`}
            style={styles.rules}
          />
        </Fragment>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 11, paddingBottom: 100 },
  title: { marginTop: space.medium, marginBottom: space.small },
  rules: { marginLeft: space.small },
});
