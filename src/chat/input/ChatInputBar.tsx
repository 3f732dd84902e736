import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { outOfReach } from '@/platform/focus';
import { SmallButton } from '@/ui/controls/buttons';
import type { Control } from '@/ui/controls/doubleTap';
import { Press } from '@/ui/controls/Press';
import { Entry } from '@/ui/fields/Entry';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import type { Draft } from './draft';

interface Props {
  draft: Draft;
  /** Why he may not write, as a text, or as a button where he can do something about it. */
  cover: ReactNode;
  emojiHandler: () => void;
  getPacketHandler: () => void;
  getMoreHandler: () => void;
  sendMsg: () => void;
  onFocus: () => void;
}

/** Where the viewer writes. While he may not, a cover lies over it, and what he has typed waits below. */
export const ChatInputBar = observer(function ChatInputBar({ draft, cover, ...on }: Props) {
  const mayWrite = !cover;
  // The button comes anew with the first letter of each message, and is meant all the same.
  const [send] = useState<Control>(() => ({ shownAt: performance.now() }));
  return (
    <View>
      <View style={styles.bar} {...outOfReach(!mayWrite)}>
        <BarButton icon="face-slightly-smiling" label="表情" onPress={on.emojiHandler} />
        <View style={styles.box}>
          {/* Unseen, it gives the box its height: a browser's field doesn't grow by itself. */}
          <Txt aria-hidden size={15} lines={4} style={[styles.text, styles.measure]}>
            {`${draft.text}\u200b`}
          </Txt>
          <Entry
            multiline
            testID="footer_input_text"
            aria-label="消息"
            editable={mayWrite}
            placeholder={mayWrite ? '说点什么' : ''}
            value={draft.text}
            onChangeText={draft.setText}
            onSelectionChange={({ nativeEvent }) => draft.setCursor(nativeEvent.selection.start)}
            onFocus={on.onFocus}
            style={[styles.text, StyleSheet.absoluteFill]}
          />
        </View>
        <View style={styles.end}>
          {draft.text === '' ? (
            <>
              <BarButton icon="red-envelope" label="发红包" onPress={on.getPacketHandler} />
              <BarButton icon="circle-plus" label="更多" onPress={on.getMoreHandler} />
            </>
          ) : (
            <SmallButton text="发送" control={send} onPress={on.sendMsg} />
          )}
        </View>
      </View>
      {cover ? <View style={styles.cover}>{cover}</View> : null}
    </View>
  );
});

function BarButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  return (
    <Press label={label} style={styles.button} onPress={onPress}>
      <Icon name={icon} size={26} color={tones.quiet} />
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', padding: space.tiny },
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  box: { flex: 1, marginVertical: 3, paddingVertical: 8, borderRadius: corners.field, backgroundColor: surfaces.page },
  text: { lineHeight: 22, marginHorizontal: space.small, marginVertical: 8 },
  measure: { marginVertical: 0, opacity: 0 },
  end: {
    width: 2 * TOUCH_TARGET,
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, .6)',
  },
});
