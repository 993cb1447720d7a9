import { attempt } from '../attempt';

/** A page can delete only its own host's cookies. */
export async function deleteCookie(name: string, pageUrl: string): Promise<void> {
  await attempt('Deleting a cookie', () => {
    if (new URL(pageUrl).hostname !== window.location.hostname) return;
    // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in some browsers and without TLS
    document.cookie = `${name}=; path=/; max-age=0`;
  });
}
