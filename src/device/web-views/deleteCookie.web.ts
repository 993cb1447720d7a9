import { attempt } from '../attempt';

/** A page can delete only its own host's cookies. */
export async function deleteCookie(name: string, pageUrl: string): Promise<void> {
  await attempt('Deleting a cookie', () => {
    const { hostname, pathname } = new URL(pageUrl);
    if (hostname !== window.location.hostname) return;
    // A cookie that names no path has that of its page's folder.
    for (const path of ['/', pathname.replace(/(.)\/[^/]*$/, '$1')]) {
      // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers and without TLS
      document.cookie = `${name}=; path=${path}; max-age=0`;
    }
  });
}
