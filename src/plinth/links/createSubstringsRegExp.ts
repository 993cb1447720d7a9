/** What people type is searched for as it stands: a bracket or a dot means nothing else. */
function escapeForRegExp(word: string): string {
  return word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
}

/** The pattern that finds the words. Empty ones would match between any two letters: without others, there is none. */
export function getSubstringsPattern(words: readonly string[]): string {
  const alternatives = words.filter(Boolean).map(escapeForRegExp);
  return alternatives.length > 0 ? `(${alternatives.join('|')})` : '';
}

/** The same pattern as it is written in code, between slashes: to be read, not to be given to `RegExp`. */
export function createSubstringsRegExp(words: readonly string[]): string {
  const pattern = getSubstringsPattern(words);
  return pattern && `/${pattern}/`;
}
