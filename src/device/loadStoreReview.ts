/** The app store's own prompt for a rating; nothing in an installation from before the app knew it. */
export async function loadStoreReview() {
  try {
    return await import('expo-store-review');
  } catch {
    return undefined;
  }
}
