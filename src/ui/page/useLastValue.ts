import { useState } from 'react';

/** The last value that was defined. With this, a dialog keeps its text while it closes. */
export function useLastValue<Value>(value: Value | undefined): Value | undefined {
  const [lastValue, setLastValue] = useState(value);
  if (value === undefined || value === lastValue) return lastValue;
  setLastValue(value);
  return value;
}
