/**
 * The path if it leads somewhere in the app, else home. Links from outside name such targets too: two slashes, or what
 * a browser takes for them, would lead to another site.
 */
export function getInAppPath(path: string | undefined): string {
  return path && /^\/(?![/\\])/.test(path) ? path : '/';
}
