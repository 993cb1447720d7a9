import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';

import { useNoticeBannersStackContext } from '@/plinth/notices';

const BANNER_ID = 'location-result-info-message';

/** Draws nothing: its banner is there for as long as the message and its screen are. */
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
