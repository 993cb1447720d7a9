/** Whether the device has a pointer that can hover. Without one, a press itself has to be visible. */
export const canHover = globalThis.matchMedia?.('(hover: hover)').matches ?? false;
