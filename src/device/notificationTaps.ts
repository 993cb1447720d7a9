export interface TappedNotification {
  id: string;
  data: Readonly<Record<string, unknown>>;
}

type Follower = (notification: TappedNotification) => void;

const followers = new Set<Follower>();
/** A tap may open the app, long before anyone can follow it. */
let waiting: TappedNotification | undefined;

function handOver(): void {
  if (!waiting || followers.size === 0) return;
  const notification = waiting;
  waiting = undefined;
  for (const follow of followers) follow(notification);
}

/** Each tap on a notification reaches all who follow them, once. */
export const notificationTaps = {
  report(notification: TappedNotification): void {
    waiting = notification;
    handOver();
  },
  /** Gives what ends it. */
  follow(follower: Follower): () => void {
    followers.add(follower);
    // Those who start together with this one are told of the tap that waits, too.
    queueMicrotask(handOver);
    return () => {
      followers.delete(follower);
    };
  },
};
