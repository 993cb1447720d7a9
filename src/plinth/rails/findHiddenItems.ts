/** An item's distance from the first one, in px: a wider window may move the whole row without an event. */
export type ItemPlace = { x: number; width: number };

type RailView = {
  places: readonly ItemPlace[];
  scrollOffset: number;
  railWidth: number;
  /** The distance from the content's edge to its first item. The row reaches this far into its parent's padding. */
  inset: number;
};

/** In px. Smaller differences come from rounding. */
export const SCROLL_EDGE_THRESHOLD = 1;

/** The nearest items before and after the view that aren't fully visible; −1 for none. */
export function findHiddenItems({ places, scrollOffset, railWidth, inset }: RailView) {
  'worklet';
  const start = scrollOffset - inset - SCROLL_EDGE_THRESHOLD;
  const end = scrollOffset - inset + railWidth + SCROLL_EDGE_THRESHOLD;
  return {
    previous: places.findLastIndex(({ x }) => x < start),
    // An item that is wider than the view counts as visible when it begins at the row's start.
    next: places.findIndex(({ x, width }) => x + width > end && x > scrollOffset + SCROLL_EDGE_THRESHOLD),
  };
}

/** The scroll offset that shows an item, with a whole item at the row's beginning. */
export function getOffsetToShow(index: number, { places, scrollOffset, railWidth, inset }: RailView): number {
  const item = places[index];
  if (!item) return scrollOffset;
  if (item.x >= scrollOffset - inset) return item.x;
  // Like going forward, going back scrolls by a whole page.
  const end = inset + item.x + item.width;
  const first = places.find(({ x }) => end - x <= railWidth) ?? item;
  return Math.min(first.x, item.x);
}
