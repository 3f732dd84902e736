import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { RuleTexts } from '@/lottery/engine/types';
import { Press } from '@/ui/controls/Press';
import { showModal } from '@/ui/dialogs/modal';
import { Icon } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { INFO_HEIGHT } from '../Info';
import { RuleModal } from './RuleModal';

interface Props {
  /** The odds of the play, where they don't stand at its options. */
  odds?: string;
  rule: Partial<RuleTexts>;
  ref?: Ref<ScrollView>;
  children: ReactNode;
}

/** Where numbers are picked: odds and rules of the play, and below them its picker. */
export function PickerFrame({ odds, rule, ref, children }: Props) {
  const hasRule = Boolean(rule.tips || rule.help || rule.example);
  return (
    <ScrollView
      ref={ref}
      style={styles.frame}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.top}>
        <Txt size={13} tone="muted" figures>
          {odds ? (
            <>
              赔率：
              <Mark tone="primary" bold>
                {oddsRange(odds)}
              </Mark>
            </>
          ) : null}
        </Txt>
        <Press
          hitSlop={{ top: 4, bottom: 4 }}
          disabled={!hasRule}
          style={styles.rule}
          onPress={() => showModal(() => <RuleModal texts={rule} />, true)}
        >
          <Txt size={13} tone="muted">
            玩法提示
          </Txt>
          <Icon name="chevron-right" size={14} color="#8f9ab5" line={2} />
        </Press>
      </View>
      {children}
    </ScrollView>
  );
}

/** Several odds show as the lowest and the highest. */
function oddsRange(odds: string): string {
  const sorted = odds.split(',').sort((a, b) => Number(a) - Number(b));
  return sorted.length > 1 ? `${sorted[0]} ~ ${sorted.at(-1)}` : odds;
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { paddingBottom: INFO_HEIGHT },
  top: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.page,
  },
  rule: { height: 36, flexDirection: 'row', alignItems: 'center', gap: 2 },
});
