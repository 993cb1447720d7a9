/** On a phone, the system leads the screen reader to each new page by itself. */
export function usePageFocus(): void {}
