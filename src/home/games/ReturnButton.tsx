import { useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { animatesNatively } from '@/platform/motion';
import { Press } from '@/ui/controls/Press';
import { Disc } from '@/ui/pictures/Disc';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';

const WIDTH = 64;
const HEIGHT = 86;
const START = { x: 30, y: 30 };
/** A finger that moves no farther is tapping. */
const TAP_RANGE = 5;

const within = (value: number, end: number) => Math.min(Math.max(0, value), Math.max(0, end));

/** The way out of a game. It floats over it and goes where a finger drags it. */
export function ReturnButton({ onPress }: { onPress: () => unknown }) {
  const [place] = useState(() => new Animated.ValueXY(START));
  const [scale] = useState(() => new Animated.Value(1));
  const [isDragged, setDragged] = useState(false);
  const rest = useRef(START);
  const room = useRef({ width: 0, height: 0 });

  const [drag] = useState(() => {
    const grow = (isGrown: boolean) => {
      setDragged(isGrown);
      const toValue = isGrown ? 1.1 : 1;
      Animated.spring(scale, { toValue, friction: 3, useNativeDriver: animatesNatively }).start();
    };
    const target = (dx: number, dy: number) => ({
      x: within(rest.current.x + dx, room.current.width - WIDTH),
      y: within(rest.current.y + dy, room.current.height - HEIGHT),
    });
    const drop = (dx: number, dy: number) => {
      rest.current = target(dx, dy);
      grow(false);
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) > TAP_RANGE,
      onPanResponderGrant: () => grow(true),
      onPanResponderMove: (_event, { dx, dy }) => place.setValue(target(dx, dy)),
      onPanResponderRelease: (_event, { dx, dy }) => drop(dx, dy),
      onPanResponderTerminate: (_event, { dx, dy }) => drop(dx, dy),
    });
  });

  return (
    <View
      style={styles.room}
      onLayout={({ nativeEvent }) => {
        room.current = nativeEvent.layout;
      }}
    >
      <Animated.View
        {...drag.panHandlers}
        style={[styles.button, { transform: [...place.getTranslateTransform(), { scale }] }]}
      >
        <Press onPress={onPress}>
          <Disc icon="balls" size={60} color={tones.primary} style={styles.picture} />
          <Txt size={13} tone="white" center lines={1} style={styles.text}>
            返回大厅
          </Txt>
        </Press>
        {isDragged ? <View style={styles.shield} /> : null}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  button: { position: 'absolute', top: 0, left: 0, width: WIDTH, height: HEIGHT },
  picture: { alignSelf: 'center', borderWidth: 2, borderColor: tones.white },
  text: { marginTop: 4, borderRadius: 9, backgroundColor: 'rgba(0, 0, 0, .5)' },
  // A mouse leaves the button behind: neither the game below nor the button itself may take its moves for their own.
  shield: { position: 'absolute', top: -2000, left: -2000, width: 4000, height: 4000 },
});
