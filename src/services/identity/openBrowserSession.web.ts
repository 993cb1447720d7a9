import type { BrowserSessionResult } from './BrowserSessionResult';

/** The window's address once it is back at this site; empty before, as a page can't read another site's address. */
function readAddress(page: Window): string {
  try {
    return page.location.href;
  } catch {
    return '';
  }
}

/** The timer that watches the single window, and finally closes it. */
let timer: ReturnType<typeof setTimeout> | undefined;

/** Shows a page of the identity provider in a window of its own until it leads back to the app. */
export async function openBrowserSession(url: string, returnUrl: string): Promise<BrowserSessionResult> {
  clearTimeout(timer);
  const page = window.open(url, 'identity-provider', 'popup,width=480,height=720');
  if (!page) throw new Error('The browser opens no window without a click');

  return new Promise((resolve) => {
    timer = setInterval(() => {
      const address = readAddress(page);
      const isBack = address.startsWith(returnUrl);
      if (!isBack && !page.closed) return;
      clearTimeout(timer);
      // The app would start a second time in the window, so this stops it. The window closes a moment later: a next
      // page has to reuse it, because the browser opens a new one only after a click.
      if (isBack) page.location.replace('about:blank');
      timer = setTimeout(() => page.close(), 300);
      resolve(isBack ? { type: 'success', url: address } : { type: 'dismiss' });
    }, 100);
  });
}
