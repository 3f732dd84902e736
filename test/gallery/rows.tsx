import { View } from 'react-native';
import { RecordRow, Row } from '@/ui/lists/Row';
import { Icon } from '@/ui/pictures/Icon';
import { Screen } from '@/ui/screen/Screen';

const go = () => undefined;
const disc = <View style={{ width: 30, height: 30, borderRadius: 15, backgroundColor: '#2DA05A' }} />;

export default function Rows() {
  return (
    <Screen title="列表行" style={{ gap: 10 }}>
      <View>
        <Row icon="users-round" title="成为代理" onPress={go} />
        <Row
          icon="calendar-check"
          title="每日签到"
          onPress={go}
          value={<Icon name="gift" size={20} color="#CC0000" />}
        />
        <Row icon="ticket-percent" title="我的优惠券" onPress={go} badge={12} />
        <Row icon="shield-check" title="安全中心" onPress={go} value="请设置资金密码" dot />
        <Row title="当前版本" value="1.0.0" />
        <Row
          title="开户支行名称"
          value="东海沿江农村商业银行股份有限公司江南新区第一支行营业部"
          onPress={go}
          line={false}
        />
      </View>
      <View>
        <Row picture={disc} title="扫码支付" note="单笔 100 – 5000 元，即时到账" onPress={go} />
        <Row
          picture={disc}
          title="USDT 充值"
          note="按实时汇率折算，支持 TRC20 与 ERC20 网络转入，请核对地址"
          onPress={go}
          line={false}
        />
      </View>
      <View>
        <RecordRow
          title="五分时时彩 0811期"
          note="12月26日 16:05"
          sum="+1940.00"
          sumTone="primary"
          state="已中奖"
          stateTone="primary"
          onPress={go}
        />
        <RecordRow title="幸运11选5 0432期" note="12月26日 15:50" sum="-24.00" state="未中奖" onPress={go} />
        <RecordRow
          title="六合彩 2026147期 特码包三连肖组合过关"
          note="12月25日 21:30"
          sum="-1286045.00"
          state="待开奖"
          stateTone="progress"
        />
        <RecordRow title="银行卡转账 20000 元" note="12月26日 11:08" state="待审核" stateTone="progress" />
      </View>
    </Screen>
  );
}
