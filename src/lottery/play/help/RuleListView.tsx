import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Divider } from '@/ui/screen/Card';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import type { LotteryPlayRule, PlayRules } from './helpStores';

/** How each play wins, to be unfolded one by one. */
export function RuleListView({ playRule }: { playRule: LotteryPlayRule }) {
  return playRule.rule?.map(({ title, children = [] }) => (
    <View key={title}>
      <Txt size={13} tone="muted" style={styles.group}>
        {title}
      </Txt>
      {children.map((play, place) => (
        <View key={play.title} style={styles.card}>
          {place > 0 ? <Divider inset={space.regular} /> : null}
          <RuleDetailRow play={play} />
        </View>
      ))}
    </View>
  ));
}

function RuleDetailRow({ play }: { play: PlayRules }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Press feedback="tint" aria-expanded={isOpen} style={styles.row} onPress={() => setOpen(!isOpen)}>
        <Txt style={styles.title}>{play.title}</Txt>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={surfaces.arrow} />
      </Press>
      {isOpen ? (
        <>
          <Divider inset={space.regular} />
          <View style={styles.details}>
            {play.children?.map(({ title, content }) => (
              <Txt key={title} tone="muted">
                <Mark bold tone="main">
                  {title}:{' '}
                </Mark>
                {content}
              </Txt>
            ))}
          </View>
        </>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  group: { paddingTop: space.regular, paddingBottom: space.tiny, paddingHorizontal: space.regular },
  card: { backgroundColor: surfaces.card },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.regular },
  title: { flex: 1 },
  details: { padding: space.regular, paddingTop: space.small, gap: space.small },
});
