/** A path of one segment may name a restaurant. */
export function getRestaurantSlug(pathname: string): string | undefined {
  return /^\/?([^/]+)$/.exec(pathname)?.[1];
}
