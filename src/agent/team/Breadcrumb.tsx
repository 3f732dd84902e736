/*
 * Draws a chain of user names as a row of pressable boxes, joined by an icon and the word for
 * subordinate. A long chain is shortened first, and an ellipsis then replaces the first arrow.
 * Nothing is kept here: a press hands the name to the caller, which loads the team and passes a
 * new chain back.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';

/** The agents from the user down to the one whose team is listed. Of a long chain: the first and the last two. */
export function Breadcrumb({ chain, onPress }: { chain: string[]; onPress: (userName: string) => unknown }) {
  // Three names are still shown whole; the cut starts at four.
  const isCut = chain.length > 3;
  // A, B, C, D, E becomes A, D, E, and the icon before D, at place 1, is the ellipsis. Names are
  // the keys below, so a chain must not repeat one.
  const shown = isCut ? [...chain.slice(0, 1), ...chain.slice(-2)] : chain;

  return (
    <View style={styles.block}>
      <Txt size={12} tone="muted">
        当前用户列表所属代理
      </Txt>
      <View style={styles.chain}>
        {shown.map((userName, place) => {
          // Counted in the shortened list, which ends with the same name as the full chain, so the
          // agent whose team is listed is the one marked.
          const isLast = place === shown.length - 1;
          return (
            <Fragment key={userName}>
              {place > 0 ? (
                <View style={styles.step}>
                  <Txt size={12} tone="muted">
                    下级
                  </Txt>
                  <Icon name={isCut && place === 1 ? 'ellipsis' : 'chevron-right'} size={13} color={tones.muted} />
                </View>
              ) : null}
              <Press
                label={`${userName}的团队`}
                chosen={isLast}
                style={[styles.name, isLast && styles.last]}
                onPress={() => onPress(userName)}
              >
                <Txt size={13} tone={isLast ? 'primary' : 'muted'} lines={1}>
                  {userName}
                </Txt>
              </Press>
            </Fragment>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingVertical: space.small, paddingHorizontal: space.regular },
  chain: { height: 30, flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  step: { alignItems: 'center' },
  name: {
    height: 30,
    minWidth: 55,
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 7,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
    backgroundColor: surfaces.card,
  },
  last: { flexShrink: 0, maxWidth: '38%', borderColor: tones.primary },
});
