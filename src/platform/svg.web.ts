import { styledElement } from './styledElement.web';

export const Svg = (props: object) => styledElement('svg', props);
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
export const ClipPath = 'clipPath';
export const LinearGradient = 'linearGradient';
export const RadialGradient = 'radialGradient';
export const Stop = 'stop';
