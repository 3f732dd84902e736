import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { LotteryPlayRule, RuleNote } from './helpStores';

/** When a lottery draws, and what it is about. */
export function RuleIntroView({ playRule }: { playRule: LotteryPlayRule }) {
  const { timing = [], simpleIntro = [] } = playRule.introduce ?? {};
  const notes = simpleIntro.find(({ children }) => children)?.children ?? [];
  return (
    <View style={styles.page}>
      <Section icon="clock" title="开奖时间">
        {timing.map(({ title, content }) => (
          <View key={title}>
            <Txt bold>{title}:</Txt>
            <Txt tone="muted">{content}</Txt>
          </View>
        ))}
      </Section>
      <Section icon="file-text" title="玩法简介">
        {simpleIntro.map(({ content }, place) => (
          <Txt key={content}>
            {place + 1}. {content}
          </Txt>
        ))}
        {notes.map((note) => (
          <Note key={note.title ?? note.content} note={note} />
        ))}
      </Section>
    </View>
  );
}

const Section = ({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <Icon name={icon} size={18} color={tones.quiet} />
      <Txt size={16} bold role="heading">
        {title}
      </Txt>
    </View>
    {children}
  </View>
);

const titled = ({ title, content }: RuleNote) => (title ? `${title}:${content}` : content);

function Note({ note }: { note: RuleNote }) {
  return (
    <View style={styles.note}>
      <Icon name="info" size={14} color={tones.quiet} style={styles.mark} />
      <View style={styles.texts}>
        <Txt>{titled(note)}</Txt>
        {note.title
          ? null
          : note.children?.map((line) => (
              <Txt key={titled(line)} size={13} tone="muted">
                <Mark>• </Mark>
                {titled(line)}
              </Txt>
            ))}
        {note.ps && !note.title ? (
          <Txt size={13} tone="muted">
            {note.ps}
          </Txt>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: space.regular, gap: space.medium },
  section: { gap: space.small },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  note: { flexDirection: 'row', gap: space.tiny },
  mark: { marginTop: 3 },
  texts: { flex: 1, gap: space.tiny },
});
