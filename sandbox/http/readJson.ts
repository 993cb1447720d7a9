import type { IncomingMessage } from 'node:http';

/** The request itself is wrong; the message says why. */
export class BadRequest extends Error {
  readonly status: number;

  constructor(status: number, message: string) {
    super(message);
    this.status = status;
  }
}

const maxBytes = 256 * 1024;

export async function readJson(request: IncomingMessage): Promise<unknown> {
  // A page may post plain text to any server. For JSON, the browser first asks the server for permission.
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
