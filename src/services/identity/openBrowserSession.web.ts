import type { BrowserSessionResult } from './BrowserSessionResult';

/** Where the window is, once it is back at this site: nobody may read the address of another. */
function readAddress(page: Window): string {
  try {
    return page.location.href;
  } catch {
    return '';
  }
}

/** Watches the one window that there is, and closes it in the end. */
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
      // The app that begins to load there is not needed. The window stays a moment: a next page must find it open, as
      // it takes another click to open a second one.
      if (isBack) page.location.replace('about:blank');
      timer = setTimeout(() => page.close(), 300);
      resolve(isBack ? { type: 'success', url: address } : { type: 'dismiss' });
    }, 100);
  });
}
