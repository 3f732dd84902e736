/*
 * Builds icons as lists of SVG elements in Lucide's own node format, a tag name with its
 * attributes. Small helpers make the single elements and the exported table joins them into
 * drawings. The petals are computed once, when the module loads.
 */
import type { IconNode } from 'lucide';

type Stroke = IconNode[number];

/**
 * Sets neither fill nor stroke, so both are inherited from whatever the element is drawn in.
 */
const circle = (cx: number, cy: number, r: number): Stroke => ['circle', { cx, cy, r }];
const path = (d: string): Stroke => ['path', { d }];
/** A small mark that is a surface, not a line. */
const solid = (d: string): Stroke => ['path', { d, fill: 'currentColor' }];

/**
 * Six petals, 60 degrees apart, clockwise from the top: place 0 lies at 12,5 and place 1 at about
 * 18.06,8.5. They reach 9.1 from the centre, which stays inside the 24 grid.
 */
const petals = Array.from({ length: 6 }, (_, place) => {
  const angle = (place * Math.PI) / 3;
  return circle(12 + 7 * Math.sin(angle), 12 - 7 * Math.cos(angle), 2.1);
});

/**
 * Without `stroke: 'none'` the inherited line would make the dot wider than its radius.
 */
const dot = (cx: number, cy: number): Stroke => ['circle', { cx, cy, r: 1.35, fill: 'currentColor', stroke: 'none' }];
const dieFace: Stroke = ['rect', { x: 4, y: 4, width: 16, height: 16, rx: 4.5 }];

/** Our own drawings, on the same 24 grid and in the same line. */
export const ownIcons = {
  balls: [circle(12, 7.3, 4.1), circle(7, 16.2, 4.1), circle(17, 16.2, 4.1)],
  dial: [circle(12, 12, 8.5), path('M12 7.5V12l3 2')],
  die: [dieFace, dot(8.2, 8.2), dot(15.8, 8.2), dot(12, 12), dot(8.2, 15.8), dot(15.8, 15.8)],
  clover: [circle(7, 7.2, 3), circle(17, 7.2, 3), circle(12, 12, 3), circle(7, 16.8, 3), circle(17, 16.8, 3)],
  'race-flag': [path('M5 21V4M5 5h14l-2.5 4.5L19 14H5M10 5v9M14.5 5v9M5 9.5h11.5')],
  blossom: [circle(12, 12, 2.6), ...petals],
  egg: [path('M12 3c-4 0-7 6-7 10.5a7 7 0 0 0 14 0C19 9 16 3 12 3M8.3 13.5a3.8 3.8 0 0 0 2.6 3.6')],
  football: [
    circle(12, 12, 9),
    path(
      'm12 8 3.8 2.8-1.5 4.4H9.7l-1.5-4.4zM12 8V3M15.8 10.8l4.8-1.6M14.3 15.2l3 4.1M9.7 15.2l-3 4.1M8.2 10.8 3.4 9.2',
    ),
  ],
  basketball: [circle(12, 12, 9), path('M3 12h18M12 3v18M5.7 5.6a9.6 9.6 0 0 1 0 12.8M18.3 5.6a9.6 9.6 0 0 0 0 12.8')],
  'red-envelope': [
    path('M7.5 3h9A2.5 2.5 0 0 1 19 5.5v13a2.5 2.5 0 0 1-2.5 2.5h-9A2.5 2.5 0 0 1 5 18.5v-13A2.5 2.5 0 0 1 7.5 3'),
    path('M5 7.5q2.3 1.9 5 2.4M19 7.5q-2.3 1.9-5 2.4'),
    circle(12, 10.3, 2),
  ],
  'triangle-down': [solid('M5 9h14l-7 7z')],
  'triangle-up': [solid('M5 15h14l-7-7z')],
};
