import type { TITLES } from '@/ui/headers/routeTitles';

import {
  accountScreens,
  authScreens,
  giftScreens,
  menuScreens,
  modalScreens,
  type ScreenEntries,
  tabs,
} from './screens';

const folders: Readonly<Record<string, ScreenEntries>> = {
  '(auth)': authScreens,
  '(modals)': modalScreens,
  '(tabs)': tabs,
  '(tabs)/(menu)': menuScreens,
  '(tabs)/account': accountScreens,
  '(tabs)/gift': giftScreens,
};

const titlesByRoute = new Map(
  Object.entries(folders).flatMap(([folder, screens]) =>
    Object.entries(screens).flatMap(([name, { documentTitle }]) =>
      documentTitle ? [[`${folder}/${name}`.replace(/\/index$/, ''), documentTitle] as const] : [],
    ),
  ),
);

/** The title of the page that a browser shows for the route, if it has one of its own. */
export function getDocumentTitle(segments: readonly string[]): keyof typeof TITLES | undefined {
  return titlesByRoute.get(segments.join('/'));
}
