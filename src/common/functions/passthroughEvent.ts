/** Makes the payload of a machine's event from what its sender gives. */
export function passthroughEvent<Payload>(payload: Payload): Payload {
  return payload;
}
