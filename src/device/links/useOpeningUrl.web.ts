/** The page's address changes with each screen, so it is read before the first one. */
const openingUrl = globalThis.location?.href ?? null;

/** The address at which the app was opened. */
export const useOpeningUrl = (): string | null => openingUrl;
