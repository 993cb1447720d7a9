/** Makes the payload of a machine's event that carries nothing. */
export function emptyEvent(): Record<never, never> {
  return {};
}
