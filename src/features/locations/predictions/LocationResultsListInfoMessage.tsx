import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';

import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';

import {
  type LocationResultsListInfoMessageProps,
  LocationResultsListInfoMessageSM,
} from './LocationResultsListInfoMessageSM';

/** A hint, or that nothing was found. On a phone a banner leaves the map in view. */
export function LocationResultsListInfoMessage(props: LocationResultsListInfoMessageProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <LocationResultsListInfoMessageXS title={props.title} text={props.text} />;
  return <LocationResultsListInfoMessageSM {...props} />;
}

const BANNER_ID = 'location-result-info-message';

/** Draws nothing: the banner goes when the message does, or its screen. */
export function LocationResultsListInfoMessageXS({ title = '', text = '' }: { title?: string; text?: string }) {
  const { push, remove } = useNoticeBannersStackContext();
  const isFocused = useIsFocused();
  const message = `${title} ${text}`.trim();

  useEffect(() => {
    if (!isFocused) return;
    push({ id: BANNER_ID, text: message, palette: 'neutral' }, true);
    return () => remove(BANNER_ID);
  }, [isFocused, message, push, remove]);

  return null;
}
