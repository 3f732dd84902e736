/*
 * Draws one notice as a row: a round icon, then a bubble with the title, the HTML content and the
 * time. The offsets in the styles belong together, because the icon has to sit on the vertical
 * line that NoticeScreen draws behind the rows.
 */
import { StyleSheet, View } from 'react-native';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { Icon } from '@/ui/pictures/Icon';
import { Divider } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import type { NewsItem } from './noticeStore';

/** A notice in a bubble that points at its place on the line. */
export function NoticeItem({ title, content, createtime }: NewsItem) {
  return (
    <View style={styles.item}>
      <View style={styles.place}>
        <Icon name="volume-2" size={15} color={tones.primary} />
      </View>
      <View style={styles.bubble}>
        <View style={styles.pointer} />
        <Txt role="heading" size={15} tone="primary">
          {title}
        </Txt>
        <HtmlFrame html={content?.trim()} label={title} startHeight={100} />
        <Divider />
        <Txt size={13} tone="muted" figures>
          {createtime}
        </Txt>
      </View>
    </View>
  );
}

/**
 * The icon's middle lies at 5 + 27 / 2 = 18.5, the left of the line in NoticeScreen, so move both
 * together. The pointer is a square turned by 45 degrees: its bottom left corner then points at
 * the icon, and only the two edges that meet there have a border. Its fill hides the bubble's own
 * border behind it.
 */
const styles = StyleSheet.create({
  item: { flexDirection: 'row', marginTop: space.regular, paddingLeft: 5, paddingRight: space.small },
  place: {
    width: 27,
    height: 27,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: 14,
    backgroundColor: surfaces.card,
  },
  bubble: {
    flex: 1,
    marginLeft: 8,
    padding: space.regular,
    gap: space.small,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  pointer: {
    position: 'absolute',
    left: -6,
    top: 16,
    width: 10,
    height: 10,
    borderLeftWidth: 1,
    borderBottomWidth: 1,
    borderColor: surfaces.fieldLine,
    backgroundColor: surfaces.card,
    transform: [{ rotate: '45deg' }],
  },
});
