/** Of one found address, in px. */
export const SEARCH_RESULT_HEIGHT = 56;
