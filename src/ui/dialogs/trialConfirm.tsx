import { StyleSheet } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { CardButtons, CardTitle, DialogCard } from './DialogCard';
import { openDialog } from './dialogStack';

/** Asked before a guest takes a trial account; true for "去试玩". */
export function FreePlayConfirm({ title, message }: { title: string; message?: string }): Promise<boolean> {
  return openDialog<boolean>({
    slot: 'card',
    label: title,
    otherwise: false,
    render: (answer) => (
      <DialogCard
        header={<CardTitle text={title} />}
        footer={
          <CardButtons
            style={styles.footer}
            line="#999"
            buttons={[
              { text: '暂不试玩', style: styles.later, onPress: () => answer(false) },
              { text: '去试玩', onPress: () => answer(true) },
            ]}
          />
        }
        contentStyle={styles.texts}
      >
        {message ? (
          <Txt size={12} tone="muted" center>
            {message}
          </Txt>
        ) : null}
      </DialogCard>
    ),
  });
}

const styles = StyleSheet.create({
  texts: { padding: space.medium },
  later: { color: tones.faint },
  footer: { marginHorizontal: space.small },
});
