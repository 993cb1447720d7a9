/** Loads the app store's own prompt for a rating; undefined in an older installation that lacks the module. */
export async function loadStoreReview() {
  try {
    return await import('expo-store-review');
  } catch {
    return undefined;
  }
}
