import { useSegments } from 'expo-router';
import { useEffect } from 'react';

import { useRouteTitles } from '@/ui/headers/useRouteTitles';

import { getDocumentTitle } from './getDocumentTitle';

/** Names the page in the browser's tab and its history. */
export function useDocumentTitle(): void {
  const titles = useRouteTitles();
  const key = getDocumentTitle(useSegments());
  const title = key ? titles[key] : 'Ostrel';

  useEffect(() => {
    document.title = title;
  }, [title]);
}
