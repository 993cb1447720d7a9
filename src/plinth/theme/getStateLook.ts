/** How something looks at rest, and in those states in which it looks different. */
export type StateLooks<State extends string, Look> = Readonly<Partial<Record<State | 'rest', Look>>>;

/**
 * The look for the first state that holds: the caller lists them by rank, such as disabled before pressed. A state
 * without a look of its own changes nothing, and a palette that does not exist has none at all.
 */
export function getStateLook<State extends string, Look>(
  looks: StateLooks<State, Look> | undefined,
  states: Readonly<Partial<Record<State, boolean>>>,
): Look | undefined {
  for (const state in states) {
    if (states[state] && looks?.[state] !== undefined) return looks[state];
  }
  return looks?.rest;
}
