/**
 * Loads a route's components before the guest opens it, so that the router can show it at once. It takes the route's
 * file in `app`. In browsers, this waits for a script that doesn't come. Other errors appear again when the route opens.
 */
export async function preloadRoute(file: string): Promise<void> {
  try {
    const { ctx } = await import('expo-router/_ctx');
    await ctx(`./${file}`);
  } catch {}
}
