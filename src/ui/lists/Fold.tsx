import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { animatesNatively } from '@/platform/motion';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';

interface Props {
  title: string;
  /** A long title takes further lines; otherwise it ends in "…". */
  wraps?: boolean;
  /** Before the title, such as an emblem. */
  picture?: ReactNode;
  /** Under the title. */
  note?: ReactNode;
  /** Before the arrow, such as the heads of the body's columns. */
  end?: ReactNode;
  /** Given, the owner holds the state. In a list he must: its rows are recycled. */
  open?: boolean;
  /** While it holds the state itself. */
  startsOpen?: boolean;
  onChange?: (open: boolean) => void;
  style?: StyleProp<ViewStyle>;
  headStyle?: StyleProp<ViewStyle>;
  /** Not drawn while it is folded. */
  children?: ReactNode;
}

/** A section under a head; a tap on the head folds it away and brings it back. */
export function Fold({ title, wraps, picture, note, end, open, startsOpen = true, onChange, ...section }: Props) {
  const [ownOpen, setOwnOpen] = useState(startsOpen);
  const isOpen = open ?? ownOpen;
  const toggle = () => {
    setOwnOpen(!isOpen);
    onChange?.(!isOpen);
  };

  return (
    <View style={[styles.section, section.style]}>
      <Press
        label={title}
        aria-expanded={isOpen}
        feedback="tint"
        style={[styles.head, isOpen && styles.ruled, section.headStyle]}
        onPress={toggle}
      >
        {picture}
        <View style={styles.texts}>
          <Txt size={15} lines={wraps ? undefined : 1}>
            {title}
          </Txt>
          {note}
        </View>
        {end}
        <FoldArrow open={isOpen} />
      </Press>
      {isOpen ? section.children : null}
    </View>
  );
}

/** Points down at what is folded away, and up once that is open. */
export function FoldArrow({ open, size = 16 }: { open: boolean; size?: number }) {
  const [turn] = useState(() => new Animated.Value(Number(open)));
  const drawnOpen = useRef(open);
  useEffect(() => {
    if (drawnOpen.current === open) return;
    drawnOpen.current = open;
    const timing = { duration: 300, easing: Easing.linear, useNativeDriver: animatesNatively };
    Animated.timing(turn, { toValue: Number(open), ...timing }).start();
  }, [open, turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="chevron-down" size={size} color={tones.faint} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: { overflow: 'hidden', backgroundColor: surfaces.card },
  head: {
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingVertical: space.tiny,
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'transparent',
  },
  ruled: { borderBottomColor: surfaces.line },
  texts: { flex: 1 },
});
