/** Where an item lies in the scrolled content, in px. */
export type ItemPlace = { x: number; width: number };

type RailView = {
  places: readonly ItemPlace[];
  scrollOffset: number;
  railWidth: number;
  /** From the content's edge to its first item, which is also how far the row runs into its parent's padding. */
  inset: number;
};

/** Less than this is a matter of rounding, in px. */
export const SCROLL_EDGE_THRESHOLD = 1;

/** The nearest items before and after the view that are not wholly in it; −1 where there is none. */
export function findHiddenItems({ places, scrollOffset, railWidth, inset }: RailView) {
  'worklet';
  const start = scrollOffset - SCROLL_EDGE_THRESHOLD;
  const end = scrollOffset + railWidth + SCROLL_EDGE_THRESHOLD;
  // An item that is wider than the view and begins where items begin is as much in view as it can be.
  const firstStart = scrollOffset + inset + SCROLL_EDGE_THRESHOLD;
  return {
    previous: places.findLastIndex(({ x }) => x < start),
    next: places.findIndex(({ x, width }) => x + width > end && x > firstStart),
  };
}

/** Where to scroll to for that item to be in view, with a whole item at the beginning of the row. */
export function getOffsetToShow(index: number, { places, scrollOffset, railWidth, inset }: RailView): number {
  const item = places[index];
  if (!item) return scrollOffset;
  if (item.x >= scrollOffset) return item.x - inset;
  // Going back turns a whole page, as going on does.
  const end = item.x + item.width;
  const first = places.find(({ x }) => end - (x - inset) <= railWidth) ?? item;
  return Math.min(first.x, item.x) - inset;
}
