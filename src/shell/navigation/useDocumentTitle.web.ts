import { useSegments } from 'expo-router';
import { useEffect, useState } from 'react';

import { useRouteTitles } from '@/ui/headers/routeTitles';

import { getDocumentTitle } from './getDocumentTitle';

/** Sets the page's title in the browser's tab and history. The function takes the title of a screen with its own. */
export function useDocumentTitle(): (screenTitle: string | undefined) => void {
  const titles = useRouteTitles();
  const key = getDocumentTitle(useSegments());
  const [screenTitle, setScreenTitle] = useState<string>();
  const ownTitle = screenTitle ? `${screenTitle} | Ostrel` : 'Ostrel';
  const title = key ? titles[key] : ownTitle;

  useEffect(() => {
    document.title = title;
  }, [title]);

  return setScreenTitle;
}
