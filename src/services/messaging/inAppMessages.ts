/** A message that the messaging service shows over the app. */
export interface InAppMessage {
  title?: string;
  body?: string;
  /** The label of the button that follows the link. */
  button?: string;
  url?: string;
  /** What the brand has set on it, such as its name. */
  extras?: Readonly<Record<string, string>>;
}

type Listener = (message: InAppMessage) => void;

const listeners = new Set<Listener>();

/** Tells of each message as it comes up, until the function that it gives is called. */
export function onInAppMessageShow(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** For the service's side: its SDK, or a test in place of it. */
export function reportInAppMessage(message: InAppMessage): void {
  for (const listener of listeners) listener(message);
}
