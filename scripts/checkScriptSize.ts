import { existsSync, statSync } from 'node:fs';
import { extname, join } from 'node:path';

import { chromium } from 'playwright';

import { findChromium } from './findChromium.ts';

/** One and a half times what a page of this stack with one word on it loads; `npm run bench` measures both anew. */
const MAX_KB = 1680;

const [folder = 'dist/web'] = process.argv.slice(2);
const app = 'http://localhost';
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
let bytes = 0;

// Straight from the folder: no server is needed, and nothing else answers.
await page.route('**', async (route) => {
  const { origin, pathname } = new URL(route.request().url());
  if (origin !== app) return route.abort();
  const path = join(folder, decodeURIComponent(pathname));
  const file = extname(path) && existsSync(path) ? path : join(folder, 'index.html');
  if (route.request().resourceType() === 'script') bytes += statSync(file).size;
  return route.fulfill({ path: file });
});
await page.goto(app, { waitUntil: 'networkidle' });
await browser.close();

const size = Math.round(bytes / 1024);
console.log(`${size} KB of script before the first screen, ${MAX_KB} KB at most`);
if (size > MAX_KB) {
  console.error('Load what the first screen does without with the screen that needs it, by `import()`.');
  process.exit(1);
}
