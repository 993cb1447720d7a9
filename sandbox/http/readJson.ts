import type { IncomingMessage } from 'node:http';

/** Something is wrong with the request itself; the message says what. */
export class BadRequest extends Error {
  readonly status: number;

  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}

const maxBytes = 256 * 1024;

export async function readJson(request: IncomingMessage): Promise<unknown> {
  // Any page may post plain text without asking; JSON makes the browser ask first whether the page is welcome.
  if (!request.headers['content-type']?.startsWith('application/json')) {
    throw new BadRequest(415, 'Send the body as application/json.');
  }
  const chunks: Buffer[] = [];
  let bytes = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    bytes += chunk.length;
    if (bytes > maxBytes) throw new BadRequest(413, `The body is larger than ${maxBytes} bytes.`);
    chunks.push(chunk);
  }
  try {
    return JSON.parse(Buffer.concat(chunks).toString('utf8'));
  } catch {
    throw new BadRequest(400, 'The body is no valid JSON.');
  }
}
