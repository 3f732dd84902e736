// FlashList's measuring in a browser. A covered screen isn't displayed there, so all of it measures 0: a list would
// draw every row it has, run through all its pages, and come back blank. What isn't displayed keeps its last size.
import * as measures from '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web';

export const { areDimensionsEqual, areDimensionsNotEqual, roundOffPixel } = measures;

const lastSeen = new WeakMap();
const isDisplayed = (view) => view.getClientRects().length > 0;

const remembering = (measure) => (view, parent) => {
  if (isDisplayed(view) || !lastSeen.has(view)) lastSeen.set(view, measure(view, parent));
  return lastSeen.get(view);
};

export const measureParentSize = remembering(measures.measureParentSize);
export const measureFirstChildLayout = remembering(measures.measureFirstChildLayout);

// Every row is measured whenever one is recycled: only one without a size is asked about.
export function measureItemLayout(item, known) {
  const measured = measures.measureItemLayout(item, known);
  return known && measured.width === 0 && !isDisplayed(item) ? { ...known, x: 0, y: 0 } : measured;
}
