import { StyleSheet, View } from 'react-native';
import type { RuleTexts } from '@/lottery/engine/types';
import { CardTitle, DialogCard } from '@/ui/dialogs/DialogCard';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

const sections: { name: keyof RuleTexts; title: string; icon: IconName }[] = [
  { name: 'tips', title: '玩法提示', icon: 'info' },
  { name: 'help', title: '中奖说明', icon: 'trophy' },
  { name: 'example', title: '范例', icon: 'file-text' },
];

/** How a play is played and won. */
export const RuleModal = ({ texts }: { texts: Partial<RuleTexts> }) => (
  <DialogCard width={300} header={<CardTitle text="玩法规则" />} contentStyle={styles.content}>
    {sections.map(({ name, title, icon }) =>
      texts[name] ? (
        <View key={name} style={styles.section}>
          <View style={styles.title}>
            <Icon name={icon} size={18} color={tones.primary} />
            <Txt size={15} bold>
              {title}
            </Txt>
          </View>
          <Txt tone="muted">{texts[name]}</Txt>
        </View>
      ) : null,
    )}
  </DialogCard>
);

const styles = StyleSheet.create({
  content: { padding: space.regular, gap: space.regular },
  section: { gap: space.tiny },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});
