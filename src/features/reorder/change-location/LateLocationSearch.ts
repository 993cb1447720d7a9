import { lazy } from 'react';

/** The search is large: what two routes import at once would be part of every page's script. */
export const LateLocationSearch = lazy(async () => ({
  default: (await import('@/features/locations/LocationSearch')).LocationSearch,
}));
