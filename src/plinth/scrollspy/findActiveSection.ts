export type SectionPlace = {
  id: string;
  /** Where it begins in the scrolled content, in px. */
  top: number;
};

type ScrollState = {
  /** From the top down. */
  sections: readonly SectionPlace[];
  scrollOffset: number;
  /** The farthest that the list scrolls. */
  maxScrollOffset: number;
};

/** A section is being read once its heading has come so near to the top of the view, in px. Short ones wait longer. */
const READING_LINE = 96;

/**
 * From which scroll offset on each section is the one being read. The last ones may never reach the top of the view:
 * they share the rest of the way evenly, so that each has its turn.
 */
function getTurns({ sections, maxScrollOffset }: ScrollState): number[] {
  const turns = sections.map(({ top }, index) => {
    const heightBefore = top - (sections[index - 1]?.top ?? top);
    return top - Math.min(READING_LINE, heightBefore / 2);
  });
  const lastTurn = turns.at(-1) ?? 0;
  const lastReached = turns.findLast((turn) => turn < maxScrollOffset) ?? 0;
  const share = (maxScrollOffset - lastReached) / (lastTurn - lastReached);
  return turns.map((turn) => (turn < maxScrollOffset ? turn : lastReached + (turn - lastReached) * share));
}

export function findActiveSection(state: ScrollState): string | undefined {
  // Browsers round offsets.
  const position = getTurns(state).findLastIndex((turn) => turn <= state.scrollOffset + 1);
  return state.sections[Math.max(0, position)]?.id;
}
