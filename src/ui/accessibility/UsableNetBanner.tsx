/** The place for an accessibility service's banner, above all screens. There is no such service yet, so it is empty. */
export function UsableNetBanner() {
  return null;
}
