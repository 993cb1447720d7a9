import { useRef } from 'react';

import { useTelemetry } from '@/domain/telemetry/useTelemetry';

interface Category {
  id: string;
  products: readonly { asset?: { url?: string | null } | null }[];
}

/** Reports once that the pictures of all categories are there. One without a picture is not waited for. */
export function useTrackAssetsLoad({ categories }: { categories: readonly Category[] }) {
  const { track } = useTelemetry();
  const awaitedIds = useRef<Set<string>>(undefined);
  return {
    trackAssetLoad(categoryId: string) {
      awaitedIds.current ??= new Set(categories.filter(({ products }) => products[0]?.asset?.url).map(({ id }) => id));
      if (awaitedIds.current.delete(categoryId) && awaitedIds.current.size === 0) {
        track('menu.top-down-categories.assets-loaded');
      }
    },
  };
}
