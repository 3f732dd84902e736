import { View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { showAlert } from '@/ui/dialogs/alerts';
import { openAddress } from '@/ui/outside/openAddress';
import { Illustration } from '@/ui/pictures/illustrations';
import { Txt } from '@/ui/text/Txt';
import { pageStyles } from './pageStyles';

export interface RegionData {
  ip?: string;
  countryCode?: string;
  onlineService?: string;
}

/** The platform may not serve this place. It can't be closed. */
export function RegionBlockedNotice({ message, data }: { message?: string; data?: RegionData }) {
  async function contact() {
    if (!data?.onlineService) return;
    const opening = await openAddress(data.onlineService);
    if (!opening.ok) {
      await showAlert({ title: '', message: '联系地址有误！', buttons: [{ text: '好的' }] });
    }
  }
  return (
    <View style={pageStyles.page}>
      <Txt bold center style={pageStyles.message}>
        {message || '访问地区受限'}
      </Txt>
      <Illustration name="offline" />
      <View>
        <Txt tone="muted">亲爱的用户,你好！非常抱歉地通知您:</Txt>
        <Txt tone="muted">由于地区限制,暂时不能在您所在地区提供服务。</Txt>
        <Txt tone="muted">感谢您的理解和支持。</Txt>
      </View>
      <View>
        <Txt size={13} tone="muted" center>
          Service is not available in your region due to district restrictions.
        </Txt>
        <Txt size={13} tone="muted" center>
          We really appreciate your support and understanding.
        </Txt>
        <Txt size={13} tone="muted" center figures>
          {`IP: ${data?.ip ?? ''} - Country: ${data?.countryCode ?? ''}`}
        </Txt>
      </View>
      <Press onPress={contact} hitSlop={12}>
        <Txt size={15} style={{ color: '#5096ff' }}>
          联系客服
        </Txt>
      </Press>
    </View>
  );
}
