import type { BrowserSessionResult } from './BrowserSessionResult';

/** Closes the window a little later: browsers open no other without a click, so a next page must find it open. */
let closing: ReturnType<typeof setTimeout> | undefined;

/** Where the window is, once it is back at this site: nobody may read the address of another. */
function readAddress(page: Window): string | undefined {
  try {
    return page.location.href;
  } catch {
    return undefined;
  }
}

/** Shows a page of the identity provider in a window of its own until it leads back to the app. */
export async function openBrowserSession(url: string, returnUrl: string): Promise<BrowserSessionResult> {
  clearTimeout(closing);
  const page = window.open(url, 'identity-provider', 'popup,width=480,height=720');
  if (!page) throw new Error('The browser opens no window without a click');
  const oldAddress = readAddress(page);

  return new Promise((resolve) => {
    const timer = setInterval(() => {
      const address = readAddress(page);
      const isBack = address !== oldAddress && address?.startsWith(returnUrl);
      if (!isBack && !page.closed) return;
      clearInterval(timer);
      closing = setTimeout(() => page.close(), 300);
      resolve(isBack ? { type: 'success', url: address } : { type: 'dismiss' });
    }, 100);
  });
}
