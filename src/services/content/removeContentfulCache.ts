import { contentCache } from './contentCache';

/** Content that made the app crash must not do so again after the restart. */
export function removeContentfulCache(): void {
  contentCache.clear();
}
