/** A message that the messaging service sends to the phone, whether the app is open or not. */
export interface PushMessage {
  title: string;
  body?: string;
  /** The link that a tap on the message opens. */
  url?: string;
  /** What the brand has set on it, such as the order that it is about. */
  extras?: Readonly<Record<string, string>>;
  /** Of the campaign that sent it. */
  canvasId?: string;
}

type Listener = (message: PushMessage) => void;

const listeners = new Set<Listener>();

/** Tells of each message as it arrives in the open app, until the function that it gives is called. */
export function onPushMessage(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** For the service's side: its SDK, or a test in place of it. */
export function reportPushMessage(message: PushMessage): void {
  for (const listener of listeners) listener(message);
}
