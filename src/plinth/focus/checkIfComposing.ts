/**
 * Whether a key belongs to a word that is being composed, such as a Japanese one. Safari ends the composition before it
 * reports the last key, which then has only this code.
 */
export function checkIfComposing(event: object): boolean {
  const { isComposing, keyCode } = event as Partial<KeyboardEvent>;
  return isComposing === true || keyCode === 229;
}
