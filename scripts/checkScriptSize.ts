import { readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** One and a half times the script of a page with one word on it. `npm run bench` measures both again. */
const MAX_KB = 1680;

const [folder = 'dist/web'] = process.argv.slice(2);

// The scripts that every page loads first. Each screen's own scripts come on top: the bench counts them as well.
const page = readFileSync(join(folder, 'index.html'), 'utf8');
const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path = '']) => join(folder, path));
if (scripts.length === 0) throw new Error(`${folder} has no script`);
const size = Math.round(scripts.reduce((sum, file) => sum + statSync(file).size, 0) / 1024);
console.log(`${size} KB of script before any screen, ${MAX_KB} KB at most`);
if (size > MAX_KB) {
  console.error('Load what the first screen does without with the screen that needs it, by `import()`.');
  process.exit(1);
}
