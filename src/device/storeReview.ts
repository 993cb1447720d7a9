/** The store's own prompt for a rating; nothing when this installation came without it. */
export async function loadStoreReview() {
  try {
    const { isAvailableAsync, requestReview } = await import('expo-store-review');
    return { isAvailable: isAvailableAsync, request: requestReview };
  } catch {
    return undefined;
  }
}
