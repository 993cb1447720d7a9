import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';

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
/** Files worth compressing. Pictures and packed typefaces are small already. */
const compressible = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf', '.wasm']);
const compressed = new Map<string, Buffer>();

function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

function compress(file: string): Buffer {
  const { mtimeMs } = statSync(file);
  const key = `${file} ${mtimeMs}`;
  const known = compressed.get(key);
  if (known) return known;
  const content = brotliCompressSync(readFileSync(file), { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } });
  compressed.set(key, content);
  return content;
}

const [folder = 'dist/web', port = '8081'] = process.argv.slice(2);

// Serves the built browser app as a host would: files as they are, every other address as the app's page. The page
// never stands in for a script or a picture, as browsers would keep it in its place for a year.
createServer((request, response) => {
  // The slash keeps every address inside the folder, also one that names another host.
  const path = normalize(`/${decode((request.url ?? '').replace(/[?#].*/s, ''))}`);
  const file = join(folder, path);
  const isFile = existsSync(file) && statSync(file).isFile();
  const isNamedByContent = path.startsWith('/_expo/') || path.startsWith('/assets/');
  if (isNamedByContent && !isFile) {
    response.writeHead(404, { 'cache-control': 'no-store' });
    response.end();
    return;
  }
  const served = isFile ? file : join(folder, 'index.html');
  const isCompressed =
    compressible.has(extname(served)) && /\bbr\b/.test(request.headers['accept-encoding']?.toString() ?? '');
  response.writeHead(200, {
    'content-type': types[extname(served)] ?? 'application/octet-stream',
    'cache-control': isNamedByContent ? 'public, max-age=31536000, immutable' : 'no-cache',
    ...(isCompressed && { 'content-encoding': 'br' }),
  });
  response.end(isCompressed ? compress(served) : readFileSync(served));
}).listen(Number(port), () => console.log(`The built app is on http://localhost:${port}`));
