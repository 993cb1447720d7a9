import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';

import { isAppAddress } from './isAppAddress.ts';
import type { Visit } from './Visit.ts';

const types: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
};

/** Sends a file of the provider's pages. Only the app may frame them: they hand tokens to whoever does. */
export async function sendPage({ request, response, url }: Visit, file: string): Promise<void> {
  const { referer = '' } = request.headers;
  const content = await readFile(`sandbox/identity/pages/${file}`);
  response.writeHead(200, {
    'content-type': types[extname(file)],
    'cache-control': 'no-store',
    'content-security-policy': `frame-ancestors ${isAppAddress(referer, url) ? new URL(referer).origin : "'none'"}`,
  });
  response.end(content);
}
