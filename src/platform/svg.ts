import type { ComponentType, ReactNode, SVGAttributes } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import * as native from 'react-native-svg';

// SVG elements. In a browser they are the browser's own, so the types allow only what means the same there:
// a group is moved by `transform`, and what is pressed is a `Press` around the picture.

type Attribute =
  | keyof Pick<native.FillProps, 'fill' | 'fillOpacity' | 'fillRule'>
  | Exclude<keyof native.StrokeProps, 'vectorEffect'>
  | 'id'
  | 'color'
  | 'opacity'
  | 'transform'
  | 'clipPath';

type Shape<Own extends keyof SVGAttributes<unknown> = never, More = unknown> = ComponentType<
  Pick<SVGAttributes<unknown>, Attribute | Own> & More & { children?: ReactNode }
>;
const shape = <Kind>(component: unknown) => component as Kind;

export const Svg: Shape<'width' | 'height' | 'viewBox' | 'preserveAspectRatio', { style?: StyleProp<ViewStyle> }> =
  shape(native.Svg);
export const G: Shape = shape(native.G);
export const Path: Shape<'d'> = shape(native.Path);
export const Circle: Shape<'cx' | 'cy' | 'r'> = shape(native.Circle);
export const Ellipse: Shape<'cx' | 'cy' | 'rx' | 'ry'> = shape(native.Ellipse);
export const Rect: Shape<'x' | 'y' | 'width' | 'height' | 'rx' | 'ry'> = shape(native.Rect);
export const Line: Shape<'x1' | 'y1' | 'x2' | 'y2'> = shape(native.Line);
export const Polygon: Shape<'points'> = shape(native.Polygon);
export const Polyline: Shape<'points'> = shape(native.Polyline);
export const SvgText: Shape<'x' | 'y' | 'fontSize' | 'fontWeight' | 'fontFamily' | 'textAnchor'> = shape(native.Text);
export const Defs: Shape = shape(native.Defs);
export const LinearGradient: Shape<'x1' | 'y1' | 'x2' | 'y2' | 'gradientUnits'> = shape(native.LinearGradient);
export const Stop: Shape<'offset' | 'stopColor' | 'stopOpacity'> = shape(native.Stop);
