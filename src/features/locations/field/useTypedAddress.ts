import { useState } from 'react';

import { useDebounceFn } from '@/plinth/fields/useDebounceFn';

/** A little longer than the search waits for a pause in typing. */
const PAUSE_MS = 250;

/** The search hears of a typed address only when typing pauses: until then, what it knows is out of date. */
export function useTypedAddress(knownText: string) {
  const [typedText, setTypedText] = useState<string>();
  const forget = useDebounceFn(() => setTypedText(undefined), PAUSE_MS);
  return {
    text: typedText ?? knownText,
    remember(text: string): void {
      setTypedText(text);
      forget();
    },
  };
}
