/** Fingers don't hover: on a touch screen the press itself has to show, in a browser too. */
export const canHover = globalThis.matchMedia?.('(hover: hover)').matches ?? false;
