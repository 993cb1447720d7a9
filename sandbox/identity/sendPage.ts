import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';

import { isAppAddress } from './isAppAddress.ts';
import type { Visit } from './Visit.ts';

const types: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.ttf': 'font/ttf',
};

/**
 * Sends a file of the provider's pages, or a typeface of the app, in which they are set. Only the app may frame them:
 * they hand tokens to whoever does.
 */
export async function sendPage({ request, response, url }: Visit, file: string): Promise<void> {
  const { referer = '' } = request.headers;
  const type = extname(file);
  const folder = type === '.ttf' ? 'node_modules/@expo-google-fonts' : 'sandbox/identity/pages';
  const content = await readFile(`${folder}/${file}`);
  response.writeHead(200, {
    'content-type': types[type],
    'cache-control': 'no-store',
    'content-security-policy': `frame-ancestors ${isAppAddress(referer, url) ? new URL(referer).origin : "'none'"}`,
  });
  response.end(content);
}
