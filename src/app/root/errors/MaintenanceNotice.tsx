import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { consult } from '@/ui/dialogs/contactService';
import { Illustration } from '@/ui/pictures/illustrations';
import { Txt } from '@/ui/text/Txt';
import { pageStyles } from './pageStyles';

export interface MaintenanceData {
  startTime?: string;
  endTime?: string;
  onlineService?: string;
}

/** The whole platform is closed for a while. Nothing behind it would work, so it can't be closed. */
export function MaintenanceNotice({ message, data }: { message: string; data?: MaintenanceData }) {
  const service = data?.onlineService;
  return (
    <View style={pageStyles.page}>
      <Illustration name="failed" />
      <Txt tone="primary" bold center style={pageStyles.message}>
        {message}
      </Txt>
      <View style={styles.time}>
        <Txt size={15}>暂停访问时间</Txt>
        <Txt tone="muted" center figures>{`${data?.startTime ?? ''} -- ${data?.endTime ?? ''}`}</Txt>
      </View>
      <View style={styles.contact}>
        <Txt tone="muted">如有疑问,联系</Txt>
        <Press onPress={() => (service ? consult(service) : undefined)} hitSlop={12}>
          <Txt style={pageStyles.link}>在线客服</Txt>
        </Press>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  time: { alignItems: 'center', gap: 5 },
  contact: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
});
