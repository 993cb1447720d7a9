function countInsertedCharacters(previous: string, next: string): number {
  let start = 0;
  while (start < next.length && previous[start] === next[start]) start++;
  const rest = Math.min(previous.length, next.length) - start;
  let end = 0;
  while (end < rest && previous.at(-1 - end) === next.at(-1 - end)) end++;
  return next.length - start - end;
}

/**
 * A key adds one character, which the field may refuse. Autofill and the clipboard bring whole numbers, written in any
 * way, and a deletion may leave separators side by side: only the digits count then.
 */
export function getPlainInput(previous: string, next: string): string {
  return countInsertedCharacters(previous, next) === 1 ? next : next.replace(/\D/g, '');
}
