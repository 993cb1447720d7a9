export function noop(): void {}

/** Makes the payload of a machine's event that carries nothing. */
export function emptyEvent(): Record<never, never> {
  return {};
}

/** Makes the payload of a machine's event from what its sender gives. */
export function passthroughEvent<Payload>(payload: Payload): Payload {
  return payload;
}

/** Looks a key up in a table; an entry that is missing, false, 0 or empty gives the fallback. */
export function switchcase<Value>(table: Readonly<Record<PropertyKey, Value>>) {
  return <Fallback>(fallback: Fallback) =>
    (key: PropertyKey | null | undefined): Value | Fallback =>
      // Only the table's own entries count: every record also inherits names such as "constructor".
      (key != null && Object.hasOwn(table, key) && table[key]) || fallback;
}
