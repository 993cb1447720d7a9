import { useIsFocused, useNavigation } from 'expo-router';
import { use, useEffect, useLayoutEffect } from 'react';

import { ScreenTitleContext } from './ScreenTitleContext';

/** Names a screen whose title depends on what it shows. */
export function useCustomScreenTitle(title: string): void {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const setScreenTitle = use(ScreenTitleContext);

  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  useEffect(() => {
    if (!isFocused) return;
    setScreenTitle(title);
    return () => setScreenTitle(undefined);
  }, [isFocused, title, setScreenTitle]);
}
