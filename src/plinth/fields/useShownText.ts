import { useState } from 'react';

/** The typed text, or the caller's `value` whenever that changes. */
export function useShownText(value: string | undefined, defaultValue = '') {
  const [text, setText] = useState(value ?? defaultValue);
  const [latestValue, setLatestValue] = useState(value);
  if (value !== latestValue) {
    setLatestValue(value);
    if (value !== undefined) setText(value);
  }
  return [text, setText] as const;
}
