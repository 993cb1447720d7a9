import type { ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';

/** Long answers are compressed. On a slow network, a whole menu would otherwise arrive seconds later. */
export function sendJson(response: ServerResponse, status: number, body: unknown): void {
  if (response.headersSent) return;
  const text = JSON.stringify(body);
  const isCompressed = text.length > 1000 && String(response.req.headers['accept-encoding']).includes('gzip');
  response.writeHead(status, {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
    ...(isCompressed && { 'content-encoding': 'gzip' }),
  });
  response.end(isCompressed ? gzipSync(text) : text);
}
