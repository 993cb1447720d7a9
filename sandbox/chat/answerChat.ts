import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';

import type { Rules } from '../control/rules.ts';
import { BadRequest, readJson } from '../http/readJson.ts';
import { sendJson } from '../http/sendJson.ts';
import type { World } from '../world.ts';

function readText(body: unknown, name: string): string | undefined {
  const value = Object(body)[name];
  return typeof value === 'string' && value ? value : undefined;
}

/** Plays the company that runs the support chat: it serves the chat's page and answers its requests. */
export async function answerChat(
  request: IncomingMessage,
  response: ServerResponse,
  { pathname }: URL,
  { world, rules }: { world: World; rules: Rules },
): Promise<void> {
  if (await rules.take(pathname)) throw new BadRequest(400, 'Refused, on request.');
  if (pathname === '/chat/') {
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' });
    response.end(await readFile('sandbox/chat/chat.html'));
    return;
  }
  if (pathname !== '/chat/messages') throw new BadRequest(404, 'The chat has no such page.');
  const body = await readJson(request);
  const conversation = readText(body, 'conversation');
  if (!conversation) throw new BadRequest(400, 'Whose conversation?');
  const text = readText(body, 'text');
  const messages = text
    ? world.chat.say(conversation, text, world)
    : world.chat.open(conversation, readText(body, 'token')).messages;
  sendJson(response, 200, { messages });
}
