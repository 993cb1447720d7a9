/*
 * Turns the page's messages into machine events. Height changes go to the screen instead, as they
 * don't affect the sign-in.
 */
import type { HostedFrameMessageEvent } from '@/plinth/frames';

import { type FrameMessage, getFrameEvent } from './getFrameEvent';
import type { JoinOrSignInEvent } from './joinOrSignInSetup';

interface Listeners {
  joinOrSignInService: { send: (event: JoinOrSignInEvent) => void };
  onFrameHeightChange: (height: number) => void;
}

function parseMessage(data: string): FrameMessage {
  try {
    // Object turns null into an empty object and wraps a bare number or text, so reading type from
    // the result can't throw.
    return Object(JSON.parse(data));
  } catch {
    return {};
  }
}

/** Gives the handler of what the sign-in page posts. */
export function useJoinOrSignInFrameMessages({ joinOrSignInService, onFrameHeightChange }: Listeners) {
  return ({ nativeEvent }: HostedFrameMessageEvent) => {
    const message = parseMessage(nativeEvent.data);
    if (message.type === 'BODY_HEIGHT_CHANGE') {
      onFrameHeightChange(typeof message.height === 'number' ? message.height : 0);
    }
    // Undefined for height changes and unknown types, which then stop here.
    const event = getFrameEvent(message);
    if (event) joinOrSignInService.send(event);
  };
}
