/**
 * Whether a path leads to a screen of the app. Links from outside name such paths too: two slashes, or what a browser
 * takes for them, would lead to another site.
 */
export function checkIfInternalUrl(url: string): boolean {
  return /^\/(?![/\\\s])/.test(url);
}
