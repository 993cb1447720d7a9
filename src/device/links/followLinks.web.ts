import { noop } from '@/common/functions/functions';

const { pathname, search, href } = window.location;
/** A guest who opens the site's first page has followed no link. */
let firstLink = pathname + search === '/' ? '' : href;

/** In a browser, each link opens a page of its own. */
export function followLinks(follow: (url: string) => void): () => void {
  if (firstLink) follow(firstLink);
  firstLink = '';
  return noop;
}
