/** The place of the accessibility service's banner, above all screens. Without the service it takes no room. */
export function UsableNetBanner() {
  return null;
}
