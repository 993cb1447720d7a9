import type { IncomingMessage, ServerResponse } from 'node:http';

/** The pattern covers the whole name, since a stranger may own "localhost.example.com" or "10.example.com". */
const localHost = /^(localhost|\[::1\]|(127|10)(\.\d+){3}|(192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+){2})$/;

/**
 * Allows pages from this machine and its network, and phones, which send no origin. Other web pages that a developer
 * has open are refused. It answers preflight requests itself, and returns false once it has sent an answer.
 */
export function allowCaller(request: IncomingMessage, response: ServerResponse): boolean {
  const { origin } = request.headers;
  if (origin) {
    if (!URL.canParse(origin) || !localHost.test(new URL(origin).hostname)) {
      response.writeHead(403).end();
      return false;
    }
    response.setHeader('access-control-allow-origin', origin);
    response.setHeader('vary', 'origin');
  }
  if (request.method !== 'OPTIONS') return true;
  response.writeHead(204, {
    'access-control-allow-methods': 'GET, POST',
    'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '',
    'access-control-max-age': '600',
  });
  response.end();
  return false;
}
