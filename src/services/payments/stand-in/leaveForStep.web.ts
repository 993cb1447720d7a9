import { waitForReturn } from '../waitForReturn';

/**
 * Opens a page in place of the app. When that page leads back, the app starts again. The promise resolves only if the
 * guest goes back themselves, because the browser has then kept the app as it was.
 */
export async function leaveForStep(url: string): Promise<void> {
  const { isBack, stop } = waitForReturn();
  window.location.assign(url);
  await isBack;
  stop();
}
