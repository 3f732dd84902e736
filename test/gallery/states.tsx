import { View } from 'react-native';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Rings } from '@/ui/pictures/Rings';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';

const quarter = {
  width: '48%',
  height: 470,
  borderRadius: 10,
  overflow: 'hidden',
  backgroundColor: '#f5f5f9',
} as const;

export default function States() {
  return (
    <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 10, backgroundColor: '#e8ecf4' }}>
      <View style={quarter}>
        <Screen title="充值记录" state="loading" />
      </View>
      <View style={quarter}>
        <Screen title="充值记录" state="empty" />
      </View>
      <View style={quarter}>
        <Screen title="充值记录" state="failed" />
      </View>
      <View style={quarter}>
        <View style={{ height: 90, backgroundColor: '#CC0000' }}>
          <Rings x={150} y={40} />
        </View>
        <EmptyView text="您还没有绑定的银行卡！" picture="cards">
          <PrimaryButton text="添加银行卡" style={{ width: 160 }} />
        </EmptyView>
      </View>
    </View>
  );
}
