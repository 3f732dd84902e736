/*
 * Shows folds, detail lines, a date field, QR pictures and a prompt, filled with made-up records.
 * The same lines appear ruled, plain and cut short, so the looks can be compared. DialogHost
 * stands around the page, as the pieces in it may open dialogs.
 */
import { useState } from 'react';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { DatePicker } from '@/ui/fields/DatePicker';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Fold } from '@/ui/lists/Fold';
import { GamePicture } from '@/ui/pictures/Disc';
import { QrPicture, saveQrPicture } from '@/ui/pictures/QrPicture';
import { DashLine } from '@/ui/screen/DashLine';
import { PromptView } from '@/ui/screen/PromptView';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { across, Group, Page } from './parts';

/**
 * Built from the page's own origin, so it works on whatever port the gallery is served from.
 */
const picture = `${location.origin}/picture.svg`;
/**
 * A value is text or a ready element. The last two carry a tone and a tag, and slice(2) below
 * picks just those.
 */
const lines = [
  { label: '订单号', value: '20261226160512345678', copy: true },
  { label: '收款地址', value: '0x52908400098527886E0F7030069857D2E4169EE7', copy: true },
  { label: '中奖金额', value: '+1,960.00元', tone: 'primary' as const },
  { label: '状态', value: <Tag text="已派奖" tone="done" /> },
];

export default function Details() {
  // Empty stands for no day chosen yet, so the field starts out without a value.
  const [day, setDay] = useState('');
  return (
    <DialogHost>
      <Page>
        <Fold title="英格兰超级联赛" picture={<GamePicture kind="football" size={20} />} style={{ borderRadius: 10 }}>
          <DetailLines ruled lines={lines} style={{ paddingHorizontal: 15 }} />
        </Fold>
        <Fold
          title="欧洲足球协会联盟冠军联赛外围赛附加赛第二回合"
          startsOpen={false}
          end={<Txt tone="muted">全场</Txt>}
        >
          <DetailLines lines={lines} style={{ paddingHorizontal: 15 }} />
        </Fold>
        <Group title="DetailLines, DashLine, DatePicker">
          <DetailLines lines={lines.slice(2)} />
          <DashLine />
          <DatePicker title="开始时间" value={day} onChange={setDay} style={{ width: 110 }} />
        </Group>
        <Group title="QrPicture" style={across}>
          <QrPicture uri={picture} size={120} onLongPress={() => saveQrPicture(picture)} />
          <QrPicture uri="" size={120} />
        </Group>
        <Group title="PromptView">
          <PromptView text="暂未登录" buttonText="登录/注册" />
        </Group>
      </Page>
    </DialogHost>
  );
}
