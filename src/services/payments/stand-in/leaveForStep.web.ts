/**
 * Opens a page in place of the app. When that page leads back, the app starts again. The promise resolves only if the
 * guest goes back themselves, because the browser has then kept the app as it was.
 */
export function leaveForStep(url: string): Promise<void> {
  const isBack = new Promise<void>((resolve) => {
    window.addEventListener('pageshow', () => resolve(), { once: true });
  });
  window.location.assign(url);
  return isBack;
}
