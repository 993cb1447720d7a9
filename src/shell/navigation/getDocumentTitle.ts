import type { TITLES } from '@/ui/headers/routeTitles';

import { screensByFolder } from './screens';

const titlesByRoute = new Map(
  Object.entries(screensByFolder).flatMap(([folder, screens]) =>
    Object.entries(screens).flatMap(([name, { documentTitle }]) =>
      documentTitle ? [[`${folder}/${name}`.replace(/\/index$/, ''), documentTitle] as const] : [],
    ),
  ),
);

/** The title of the route's page in a browser; undefined when the route has none of its own. */
export function getDocumentTitle(segments: readonly string[]): keyof typeof TITLES | undefined {
  return titlesByRoute.get(segments.join('/'));
}
