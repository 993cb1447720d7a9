interface Message {
  title: string;
  body?: string;
  /** The link that a tap on the message opens. */
  url?: string;
  /** Data that the app reads as soon as the message arrives. */
  extras?: Readonly<Record<string, string>>;
}

/** A message that shows over the open app. */
export interface InAppMessage extends Message {
  /** The label of the button that opens the link. */
  button?: string;
}

/** A push message, as the messaging service sends it to an app. */
export interface PushMessage extends Message {
  /** The id of the campaign that sent the message. */
  canvasId?: string;
  /** The guest has tapped on it already, perhaps while the app was closed. */
  tapped?: boolean;
}

type AnyMessage = PushMessage | (InAppMessage & { isInApp: true });

/** Holds the messages until an app comes for them. */
export class Messaging {
  #waiting: { customerId?: string; message: AnyMessage }[] = [];

  /** Without a customer's id, the next app that asks gets the message. */
  send(message: AnyMessage, customerId?: string): void {
    this.#waiting.push({ message, customerId });
  }

  /** Returns the waiting messages, and forgets them. */
  take(customerId: string | null): AnyMessage[] {
    const isFor = (recipient?: string) => recipient === undefined || recipient === customerId;
    const taken = this.#waiting.filter((waiting) => isFor(waiting.customerId));
    this.#waiting = this.#waiting.filter((waiting) => !taken.includes(waiting));
    return taken.map(({ message }) => message);
  }
}
