import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { type NumberedLine, RuleFold } from '@/ui/lists/NumberedLines';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { promotionStores } from '../stores';

export const InterestRulesScreen = observer(function InterestRulesScreen() {
  const { levelTraffic = '-', levelBaseAmountLimit = '-' } = useStores(promotionStores).balanceInterest.info;
  const sections: Record<string, NumberedLine[]> = {
    '余额生金计算收益的时间?': [
      { text: '无需任何操作，系统每日 00:00 自动统计彩票账户的可提现总金额，不足 100 元的不参与计算。' },
      { text: '应得收益于 00:00 计算，03:00 派发至主平台账户，可在会员中心“余额生金”的收益明细中查询。' },
    ],
    '余额生金如何计算收益?': [
      {
        text: '收益 = 可提现总金额 * (基准收益率+优惠收益利率)\n譬如 : 可提现总金额为 20,000 元，基准收益率 0.08%，优惠收益率 0.05%，则当日收益为 26 元。',
      },
      { text: '余额生金的收益须完成一倍投注量后方可提现。' },
      {
        text: `当日帐户未达有效投注量${levelTraffic}元，无法计算优惠收益率，仅可赚取基准收益率。`,
        highlight: `(基准收益回馈金额上限为 ${levelBaseAmountLimit} 元 )`,
      },
    ],
    余额生金协议遵守: [
      { text: '如有作弊或套利行为，平台将冻结账户并扣除所得收益。' },
      { text: '凡获得收益的玩家，均视为同意本规则。' },
      {
        text: '收益以北京时间 00:00 彩票账户的可提现余额为准，外部游戏平台的余额请在 00:00 前转回主账户。',
        highlight: '(未转回的余额视为放弃本项优惠)',
      },
    ],
  };
  return (
    <Screen title="說明" style={styles.page}>
      {Object.entries(sections).map(([title, lines]) => (
        <RuleFold key={title} title={title} lines={lines} />
      ))}
    </Screen>
  );
});

const styles = StyleSheet.create({ page: { gap: space.small } });
