import { webOnlyProps } from './webOnlyProps';

/** For links that lead out of the app: a browser opens them beside it, and the page there can't reach back. */
export function getLinkWebAttributes(): object {
  return webOnlyProps({ hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } });
}
