/** Web pages, messages and calls, maps, the app stores, and the app's own links. */
const safeSchemes = ['http', 'https', 'mailto', 'tel', 'sms', 'geo', 'maps', 'market', 'itms-apps', 'ostrel-order'];

/** Addresses also come from content and from the order API: those that would run code or read files stay shut. */
export function checkIfUrlIsSafe(url: string): boolean {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1];
  return scheme !== undefined && safeSchemes.includes(scheme.toLowerCase());
}
