import { globSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

/** From the top down. A file may import what stands on its own layer or below. */
const layers = [
  'app',
  'src/shell',
  'src/features',
  'src/ui',
  'src/domain',
  'src/order-api',
  'src/services',
  'src/plinth',
  'src/device',
  'src/common',
];

const importPattern =
  /^\s*(?:import|export)\s+(type\s)?[^'"]*?from\s+'([^']+)'|^\s*import\s+'([^']+)'|import\('([^']+)'\)/gm;

function layerOf(file: string): number {
  return layers.findIndex((layer) => file.startsWith(`${layer}/`));
}

const files = globSync(['app/**/*.{ts,tsx}', 'src/**/*.{ts,tsx}']).map((file) => file.replaceAll('\\', '/'));
const known = new Set(files);
const endings = ['', '.ts', '.tsx', '/index.ts', '/index.tsx'];

function resolve(from: string, target: string): string | undefined {
  if (!target.startsWith('.') && !target.startsWith('@/')) return undefined;
  const path = target.startsWith('@/') ? `src/${target.slice(2)}` : normalize(join(dirname(from), target));
  return endings.map((ending) => path.replaceAll('\\', '/') + ending).find((candidate) => known.has(candidate));
}

/** What each file needs while it runs; imports of types alone cost nothing and are free. */
const imports = new Map<string, string[]>();
/** Lazily loaded files may lead back up to their caller: nothing waits for anything then. */
const lazy = new Set<string>();
for (const file of files) {
  const found: string[] = [];
  for (const [, typeOnly, from, bare, dynamic] of readFileSync(file, 'utf8').matchAll(importPattern)) {
    const target = resolve(file, from ?? bare ?? dynamic ?? '');
    if (!target || typeOnly) continue;
    found.push(target);
    if (dynamic) lazy.add(`${file} ${target}`);
  }
  imports.set(file, found);
}

const complaints: string[] = [];
for (const [file, targets] of imports) {
  for (const target of targets) {
    if (layerOf(target) < layerOf(file)) complaints.push(`${file} imports upwards: ${target}`);
  }
}

const state = new Map<string, 'open' | 'done'>();
function visit(file: string, road: string[]): void {
  if (state.get(file) === 'done') return;
  if (state.get(file) === 'open') {
    complaints.push(`Import circle: ${[...road.slice(road.indexOf(file)), file].join(' → ')}`);
    return;
  }
  state.set(file, 'open');
  for (const target of imports.get(file) ?? []) {
    if (!lazy.has(`${file} ${target}`)) visit(target, [...road, file]);
  }
  state.set(file, 'done');
}
for (const file of files) visit(file, []);

if (complaints.length > 0) {
  console.error(complaints.join('\n'));
  process.exit(1);
}
console.log(`${files.length} files import downwards, in no circle.`);
