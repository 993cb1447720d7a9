import type { IncomingMessage, ServerResponse } from 'node:http';

import { BadRequest } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import type { World } from '../world.ts';

/** Plays the messaging service. The app asks for its messages, since no phone system delivers them here. */
export function answerMessaging(
  request: IncomingMessage,
  response: ServerResponse,
  { pathname, searchParams }: URL,
  world: World,
): void {
  if (pathname !== '/messaging/pushes') throw new BadRequest(404, 'The messaging service has no such page.');
  if (request.method !== 'POST') throw new BadRequest(405, 'Ask for messages with POST: they come only once.');
  sendJson(response, 200, { messages: world.messaging.take(searchParams.get('customerId')) });
}
