import { type ReactNode, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { animatesNatively } from '@/platform/motion';

/** A finger that moves less is tapping. */
const TAP_RANGE = 10;

interface Props {
  /** Its size, and the corner that it starts in. It is read once. */
  frame: { width: number; height: number } & ({ top: number; left: number } | { bottom: number; right: number });
  /** Its scale while it is held. */
  grown: number;
  children: ReactNode;
}

const within = (value: number, end: number) => Math.min(Math.max(0, value), Math.max(0, end));

/** Floats over its parent and goes where a finger drags it, but never over the edge. A tap is its child's. */
export function Draggable({ frame, grown, children }: Props) {
  const [offset] = useState(() => new Animated.ValueXY());
  const [scale] = useState(() => new Animated.Value(1));
  const [isDragged, setDragged] = useState(false);
  const rest = useRef({ x: 0, y: 0 });
  const room = useRef({ width: 0, height: 0 });

  function movedBy(dx: number, dy: number) {
    const free = { x: room.current.width - frame.width, y: room.current.height - frame.height };
    const start =
      'top' in frame ? { x: frame.left, y: frame.top } : { x: free.x - frame.right, y: free.y - frame.bottom };
    return {
      x: within(start.x + rest.current.x + dx, free.x) - start.x,
      y: within(start.y + rest.current.y + dy, free.y) - start.y,
    };
  }

  function settle(dx: number, dy: number) {
    rest.current = movedBy(dx, dy);
    offset.setValue(rest.current);
  }

  const [drag] = useState(() => {
    const hold = (isHeld: boolean) => {
      setDragged(isHeld);
      Animated.spring(scale, { toValue: isHeld ? grown : 1, friction: 3, useNativeDriver: animatesNatively }).start();
    };
    const drop = (dx: number, dy: number) => {
      settle(dx, dy);
      hold(false);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) >= TAP_RANGE,
      onPanResponderGrant: () => hold(true),
      onPanResponderMove: (_event, { dx, dy }) => offset.setValue(movedBy(dx, dy)),
      onPanResponderRelease: (_event, { dx, dy }) => drop(dx, dy),
      onPanResponderTerminate: (_event, { dx, dy }) => drop(dx, dy),
    });
  });

  return (
    <View
      style={styles.room}
      onLayout={({ nativeEvent: { layout } }) => {
        // A screen that is covered has no size.
        if (layout.width === 0) return;
        room.current = layout;
        settle(0, 0);
      }}
    >
      <Animated.View
        {...drag.panHandlers}
        style={[styles.floating, frame, { transform: [...offset.getTranslateTransform(), { scale }] }]}
      >
        {children}
        {isDragged ? <View style={styles.shield} /> : null}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  floating: { position: 'absolute' },
  // A mouse leaves it behind: neither the page below nor its own child may take the moves for their own.
  shield: { position: 'absolute', top: -2000, left: -2000, width: 4000, height: 4000 },
});
