import type { TITLES } from '@/ui/headers/routeTitles';

import { screensByFolder } from './screens';

const titlesByRoute = new Map(
  Object.entries(screensByFolder).flatMap(([folder, screens]) =>
    Object.entries(screens).flatMap(([name, { documentTitle }]) =>
      documentTitle ? [[`${folder}/${name}`.replace(/\/index$/, ''), documentTitle] as const] : [],
    ),
  ),
);

/** The title of the page that a browser shows for the route, if it has one of its own. */
export function getDocumentTitle(segments: readonly string[]): keyof typeof TITLES | undefined {
  return titlesByRoute.get(segments.join('/'));
}
