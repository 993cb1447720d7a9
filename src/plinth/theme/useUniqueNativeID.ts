import { useId } from 'react';

/** An identifier for references between elements: it has no blanks and stays the same while the component lives. */
export function useUniqueNativeID(prefix?: string): string {
  const id = useId();
  return prefix ? `${prefix}-${id}` : id;
}
