import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

import { useResponsive } from '@/plinth/theme';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LocationSearchContentSM } from './LocationSearchContentSM';
import { LocationSearchContentXS } from './LocationSearchContentXS';

export interface LocationSearchContentProps extends LocationSearchViewProps {
  /** Whether a dialog holds the search. */
  isInsideModal?: boolean;
  /** On wider screens: adds a title with a way to close the search. */
  withNavHeader?: boolean;
  /** Of that title's button, in place of going back. */
  onNavClose?: () => void;
}

/** All that one sees of a search: its field, the map and what was found. */
export function LocationSearchContent(props: LocationSearchContentProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const navigation = useNavigation();

  // The search has a header of its own, whatever screen it is on.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: false, ...(!isXS && { headerTitle: '' }) });
  }, [navigation, isXS]);

  return isXS ? <LocationSearchContentXS {...props} /> : <LocationSearchContentSM {...props} />;
}
