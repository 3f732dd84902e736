import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { styledElement } from './styledElement.web';

// As on phones, a long text beside a drawing doesn't squeeze it.
const styles = StyleSheet.create({ drawing: { flexShrink: 0 } });

export const Svg = (props: { style?: StyleProp<ViewStyle> }) =>
  styledElement('svg', { ...props, style: [styles.drawing, props.style] });
export const G = 'g';
export const Path = 'path';
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const Rect = 'rect';
export const Line = 'line';
export const Polygon = 'polygon';
export const Polyline = 'polyline';
export const SvgText = 'text';
export const Defs = 'defs';
export const LinearGradient = 'linearGradient';
export const Stop = 'stop';
