/*
 * Shows boxes, radios, switches, tabs, choice grids, tags and badges, with state behind those that
 * can be changed. Some controls share one state on purpose, so a tap on one shows at once in the
 * others.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { CheckBox, Radio, SwitchToggle } from '@/ui/controls/choices';
import { TabStrip } from '@/ui/controls/TabStrip';
import { Badge, Dot } from '@/ui/text/Badge';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { across, Group, Page } from './parts';

/**
 * The title doubles as the key, so the states below can hold the title itself. Titles must
 * therefore differ within one set.
 */
const option = (title: string) => ({ key: title, title });
const states = ['全部', '待开奖', '已中奖', '未中奖', '已撤单', '追号中'].map(option);
const days = ['今天', '昨天', '近7天', '近30天'].map(option);
const kinds = ['全部', '扫码支付', '银行卡转账', '手机支付', 'USDT'].map(option);

export default function Choices() {
  // Drives two boxes and both switches. Half of them show its opposite and turn the answer round:
  // with `on` true, ticking the second box reports true, sets `on` to false and clears the first.
  const [on, setOn] = useState(true);
  const [who, setWho] = useState('本人');
  const [state, setState] = useState('全部');
  // Must be the title of one of `days`, or no chip would start out as chosen.
  const [day, setDay] = useState('近7天');
  const [kind, setKind] = useState('全部');
  return (
    <Page>
      <Group title="选择" style={{ ...across, gap: 20 }}>
        <CheckBox text="万位" checked={on} onChange={setOn} />
        <CheckBox text="千位" checked={!on} onChange={(now) => setOn(!now)} />
        <Radio text="本人" checked={who === '本人'} onChange={() => setWho('本人')} />
        <Radio text="好友" checked={who === '好友'} onChange={() => setWho('好友')} />
        <SwitchToggle label="声音" on={on} onChange={setOn} />
        <SwitchToggle label="震动" on={!on} onChange={(now) => setOn(!now)} />
        <CheckBox text="不可选" checked disabled onChange={setOn} />
      </Group>
      <Group title="页签与筛选">
        <TabStrip tabs={states} value={state} onChange={setState} style={{ marginHorizontal: -15 }} />
        <ChoiceGrid look="chip" columns={4} options={days} value={day} onChange={setDay} />
      </Group>
      <View style={{ backgroundColor: '#f5f5f9', padding: 15, borderRadius: 10 }}>
        <ChoiceGrid options={kinds} value={kind} onChange={setKind} />
      </View>
      <Group title="标签与角标" style={{ ...across, gap: 8 }}>
        <Tag text="仅支持固定金额" />
        <Tag text="处理中" tone="progress" />
        <Tag text="已到账" tone="done" />
        <Tag text="待确认" tone="notice" />
        <Tag text="已关闭" tone="muted" />
        <Badge count={3} />
        <Badge count={12} />
        <Badge count={1200} />
        <View style={{ flexDirection: 'row' }}>
          <Txt>我的任务</Txt>
          <Dot />
        </View>
      </Group>
    </Page>
  );
}
