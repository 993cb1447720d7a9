/**
 * Loads what a route draws before anybody opens it, so that the router shows it at once. It takes the route's file in
 * `app`. Whatever goes wrong here shows when the route is opened.
 */
export async function preloadRoute(file: string): Promise<void> {
  try {
    const { ctx } = await import('expo-router/_ctx');
    await ctx(`./${file}`);
  } catch {}
}
