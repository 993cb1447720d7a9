export interface TappedNotification {
  id: string;
  data: Readonly<Record<string, unknown>>;
}

type Follower = (notification: TappedNotification) => void;

const followers = new Set<Follower>();
/** A tap may open the app long before a follower is there, so it waits. */
let waiting: TappedNotification | undefined;

function handOver(): void {
  if (!waiting || followers.size === 0) return;
  const notification = waiting;
  waiting = undefined;
  for (const follow of followers) follow(notification);
}

/** Hands each tap on a notification to all followers, once. */
export const notificationTaps = {
  report(notification: TappedNotification): void {
    waiting = notification;
    handOver();
  },
  /** Returns a function that ends this. */
  follow(follower: Follower): () => void {
    followers.add(follower);
    // The tap waits for the end of this turn, so that followers that start together all get it.
    queueMicrotask(handOver);
    return () => {
      followers.delete(follower);
    };
  },
};
