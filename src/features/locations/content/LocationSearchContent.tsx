import { useNavigation } from 'expo-router';
import { useLayoutEffect } from 'react';

import { useResponsive } from '@/plinth/theme';

import { LocationSearchContentSM, type LocationSearchContentSMProps } from './LocationSearchContentSM';
import { LocationSearchContentXS } from './LocationSearchContentXS';

export type LocationSearchContentProps = LocationSearchContentSMProps;

/** All that one sees of a search: its field, the map and what was found. */
export function LocationSearchContent({ withNavHeader, onNavClose, onBack, ...props }: LocationSearchContentProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const navigation = useNavigation();

  // The search has a header of its own, whatever screen it is on.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: false, ...(!isXS && { headerTitle: '' }) });
  }, [navigation, isXS]);

  if (isXS) return <LocationSearchContentXS {...props} onBack={onBack} />;
  return <LocationSearchContentSM {...props} withNavHeader={withNavHeader} onNavClose={onNavClose} />;
}
