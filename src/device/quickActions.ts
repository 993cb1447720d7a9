import { type Action, addListener, initial, setItems } from 'expo-quick-actions';

import { attempt } from './attempt';

export type QuickAction = Pick<Action, 'id' | 'title' | 'icon' | 'params'>;

let follower: ((action: QuickAction) => void) | undefined;
/** A tap may start the app long before a follower is there, so it waits. */
let waiting: QuickAction | undefined = initial;

addListener((action) => {
  if (follower) follower(action);
  else waiting = action;
});

/** The actions that a long press on the app's icon offers. */
export const quickActions = {
  set: (actions: QuickAction[]) => attempt('Offering quick actions', () => setItems(actions)),
  /** Calls the function for each tap, also for one that waits. Returns a function that ends this. */
  follow(follow: (action: QuickAction) => void): () => void {
    follower = follow;
    if (waiting) follow(waiting);
    waiting = undefined;
    return () => {
      follower = undefined;
    };
  },
};
