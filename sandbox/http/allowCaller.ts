import type { IncomingMessage, ServerResponse } from 'node:http';

/** To its end, as anybody may own a domain like "localhost.example.com" or "10.example.com". */
const localHost = /^(localhost|\[::1\]|(127|10)(\.\d+){3}|(192\.168|172\.(1[6-9]|2\d|3[01]))(\.\d+){2})$/;

/**
 * Lets pages from this machine and its network in, and phones, which send no origin. Any other web page that a
 * developer happens to have open is refused. Answers preflight requests itself; false: the answer has been sent.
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
