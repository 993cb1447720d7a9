import { type Action, addListener, initial, setItems } from 'expo-quick-actions';

import { attempt } from './attempt';

export type QuickAction = Pick<Action, 'id' | 'title' | 'icon' | 'params'>;

let follower: ((action: QuickAction) => void) | undefined;
/** A tap may launch the app, long before anyone can follow it. */
let waiting: QuickAction | undefined = initial;

addListener((action) => {
  if (follower) follower(action);
  else waiting = action;
});

/** The actions that a long press on the app's icon offers. */
export const quickActions = {
  set: (actions: QuickAction[]) => attempt('Offering quick actions', () => setItems(actions)),
  /** Hands over each tap, the one that waits first, until the returned function is called. */
  follow(follow: (action: QuickAction) => void): () => void {
    follower = follow;
    if (waiting) follow(waiting);
    waiting = undefined;
    return () => {
      follower = undefined;
    };
  },
};
