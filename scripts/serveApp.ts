import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

const [folder = 'dist/web', port = '8081'] = process.argv.slice(2);

// Serves the built browser app as a host would: files as they are, every other address as the app's page.
createServer((request, response) => {
  const path = normalize(decode(new URL(request.url ?? '/', 'http://app').pathname));
  const file = join(folder, path);
  const isFile = existsSync(file) && statSync(file).isFile();
  const served = isFile ? file : join(folder, 'index.html');
  const isNamedByContent = path.startsWith('/_expo/') || path.startsWith('/assets/');
  response.writeHead(200, {
    'content-type': types[extname(served)] ?? 'application/octet-stream',
    'cache-control': isNamedByContent ? 'public, max-age=31536000, immutable' : 'no-cache',
  });
  createReadStream(served).pipe(response);
}).listen(Number(port), () => console.log(`The built app is on http://localhost:${port}`));
