/**
 * Hands the guest over to a page in place of the app, which starts anew when that page leads back to it. It is done only
 * for a guest who goes back by themselves: their browser has kept the app as it was.
 */
export function leaveForStep(url: string): Promise<void> {
  const isBack = new Promise<void>((resolve) => {
    window.addEventListener('pageshow', () => resolve(), { once: true });
  });
  window.location.assign(url);
  return isBack;
}
