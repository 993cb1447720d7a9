// Without arguments, it refuses imports that lead upwards or in a circle. With --folders, it also refuses circles
// between the folders of a layer. With --unused, it only lists the exports that the app doesn't import.
import { globSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

/** The layers from the top down. A file may import from its own layer and from those below. */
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

interface Import {
  target: string;
  /** The imported names, as the target exports them; "*" for all. */
  names: string[];
  isType: boolean;
  /** The import is loaded when needed. It may lead back up to its caller, since by then both files are loaded. */
  isLazy: boolean;
  /** The names that this file exports again, each with the target's own name. */
  handedOn?: Map<string, string>;
}

const files = globSync([
  '*.ts',
  'sandbox/**/*.ts',
  'native-tests/**/*.{ts,tsx}',
  'app/**/*.{ts,tsx}',
  'src/**/*.{ts,tsx}',
]).map((file) => file.replaceAll('\\', '/'));
const known = new Set(files);
const endings = ['', '.ts', '.tsx', '/index.ts', '/index.tsx'];

const isForTests = (file: string) => /\.test\.|\.gallery\.|\/testing\/|^native-tests/.test(file);
const layerOf = (file: string) => layers.findIndex((layer) => file.startsWith(`${layer}/`));

function resolve(from: string, target: string): string | undefined {
  if (!target.startsWith('.') && !target.startsWith('@/')) return undefined;
  const path = target.startsWith('@/') ? `src/${target.slice(2)}` : normalize(join(dirname(from), target));
  return endings.map((ending) => path.replaceAll('\\', '/') + ending).find((candidate) => known.has(candidate));
}

const statementPattern =
  /^(import|export)\s+(type\s+)?(?:([\w$]+)\s*,?\s*)?(\*(?:\s+as\s+[\w$]+)?|\{[^}]*\})?\s*from\s+'([^']+)'/gm;
const barePattern = /^import\s+'([^']+)'|\b(?:import|require|requireActual)(?:<[^;]*?>)?\(\s*'([^']+)'/gm;

/** From `{ a, type B, c as d }`: each name outside, with the one inside. */
function readNames(braces: string): Map<string, string> {
  const names = braces
    .replace(/[{}]/g, '')
    .split(',')
    .map((name) => name.trim().replace(/^type\s+/, ''))
    .filter(Boolean);
  return new Map(
    names.map((name) => {
      const [inside = name, outside = inside] = name.split(/\s+as\s+/);
      return [outside, inside];
    }),
  );
}

function readImports(file: string, text: string): Import[] {
  const found: Import[] = [];
  for (const [, verb, type, byDefault, rest = '', from = ''] of text.matchAll(statementPattern)) {
    const target = resolve(file, from);
    if (!target) continue;
    const names = rest.startsWith('{') ? readNames(rest) : new Map<string, string>();
    const all = rest.startsWith('*') ? ['*'] : [];
    found.push({
      target,
      names: verb === 'import' ? [...(byDefault ? ['default'] : []), ...all, ...names.values()] : [],
      isType: Boolean(type),
      isLazy: false,
      handedOn: verb === 'export' ? (all.length > 0 ? new Map([['*', '*']]) : names) : undefined,
    });
  }
  for (const [, bare, called] of text.matchAll(barePattern)) {
    const target = resolve(file, bare ?? called ?? '');
    if (target) found.push({ target, names: called ? ['*'] : [], isType: false, isLazy: Boolean(called) });
  }
  return found;
}

const texts = new Map(files.map((file) => [file, readFileSync(file, 'utf8')]));
const imports = new Map([...texts].map(([file, text]) => [file, readImports(file, text)]));

function findUpwardImports(): string[] {
  return [...imports].flatMap(([file, found]) =>
    found
      .filter(({ isType, target }) => !isType && layerOf(target) < layerOf(file))
      // Tests may import from the sandbox.
      .filter(({ target }) => !(isForTests(file) && target.startsWith('sandbox/')))
      .map(({ target }) => `${file} imports upwards: ${target}`),
  );
}

/** The files that must be loaded before this one. */
const getNeeds = (file: string) =>
  (imports.get(file) ?? []).filter(({ isType, isLazy }) => !isType && !isLazy).map(({ target }) => target);

function findFileCircles(): string[] {
  const circles: string[] = [];
  const state = new Map<string, 'open' | 'done'>();
  function visit(file: string, road: string[]): void {
    if (state.get(file) === 'done') return;
    if (state.get(file) === 'open') {
      circles.push(`Import circle: ${[...road.slice(road.indexOf(file)), file].join(' → ')}`);
      return;
    }
    state.set(file, 'open');
    for (const target of getNeeds(file)) visit(target, [...road, file]);
    state.set(file, 'done');
  }
  for (const file of files) visit(file, []);
  return circles;
}

/** The folder right below the layer. A file without such a folder counts as one itself. */
const folderOf = (file: string) => file.split('/').slice(0, 3).join('/');

function findFolderCircles(): string[] {
  const roads = new Map<string, Map<string, string[]>>();
  for (const file of files) {
    if (file.startsWith('app/') || isForTests(file)) continue;
    for (const target of getNeeds(file)) {
      const [from, to] = [folderOf(file), folderOf(target)];
      if (from === to || layerOf(file) !== layerOf(target)) continue;
      const next = roads.get(from) ?? new Map<string, string[]>();
      roads.set(from, next.set(to, [...(next.get(to) ?? []), `${file} → ${target}`]));
    }
  }
  /** The shortest way from folder to folder, both included. */
  function findRoad(from: string, to: string): string[] | undefined {
    const before = new Map([[from, '']]);
    for (const folder of before.keys()) {
      if (folder === to) {
        const road = [];
        for (let step = to; step; step = before.get(step) ?? '') road.unshift(step);
        return road;
      }
      for (const next of roads.get(folder)?.keys() ?? []) if (!before.has(next)) before.set(next, folder);
    }
    return undefined;
  }
  const circles = new Map<string, string>();
  for (const [from, next] of roads) {
    for (const to of next.keys()) {
      const road = findRoad(to, from);
      if (!road) continue;
      const steps = road.map((folder, index) => [folder, road[(index + 1) % road.length] ?? ''] as const);
      const reasons = steps.flatMap(([here, there]) => roads.get(here)?.get(there) ?? []);
      const text = [`Folder circle: ${[...road, to].join(' → ')}`, ...reasons].join('\n    ');
      circles.set([...road].sort().join(), text);
    }
  }
  return [...circles.values()];
}

const definitionPattern =
  /^export\s+(?:declare\s+)?(?:abstract\s+|async\s+)?(?:const|let|function\*?|class|interface|type|enum)\s+([\w$]+)(?!\s*from)/gm;

function listUnusedExports(): string[] {
  const used = new Map(files.map((file) => [file, { byApp: new Set<string>(), byTests: new Set<string>() }]));
  function use(file: string, name: string, who: 'byApp' | 'byTests'): void {
    const names = used.get(file)?.[who];
    if (!names || names.has(name)) return;
    names.add(name);
    for (const { target, handedOn } of imports.get(file) ?? []) {
      if (!handedOn) continue;
      if (handedOn.has('*')) use(target, name, who);
      else if (name === '*') for (const inside of handedOn.values()) use(target, inside, who);
      else if (handedOn.has(name)) use(target, handedOn.get(name) ?? name, who);
    }
  }
  for (const [file, found] of imports) {
    for (const { target, names, handedOn } of found) {
      // The router uses everything that a route's file exports.
      const taken = file.startsWith('app/') ? [...names, ...(handedOn?.values() ?? [])] : names;
      for (const name of taken) use(target, name, isForTests(file) ? 'byTests' : 'byApp');
    }
  }
  const isUsed = (file: string, name: string, who: 'byApp' | 'byTests') => {
    // A browser's file is imported under the name of the phone's file.
    const names = used.get(file.replace('.web.', '.')) ?? used.get(file);
    return Boolean(names?.[who].has(name) || names?.[who].has('*'));
  };
  const found: Record<string, string[]> = {
    'nobody at all': [],
    'only tests or the gallery': [],
    'only its own file': [],
  };
  for (const [file, text] of texts) {
    if (!file.startsWith('src/') || file.includes('.generated.') || isForTests(file)) continue;
    for (const [, name = ''] of text.matchAll(definitionPattern)) {
      if (isUsed(file, name, 'byApp')) continue;
      const isUsedHere = text.split(new RegExp(`\\b${name}\\b`)).length > 2;
      const others = isUsed(file, name, 'byTests') ? 'only tests or the gallery' : 'nobody at all';
      found[isUsedHere ? 'only its own file' : others]?.push(`  ${file}: ${name}`);
    }
  }
  return Object.entries(found).flatMap(([who, names]) => [`Used by ${who}: ${names.length} exports`, ...names.sort()]);
}

if (process.argv.includes('--unused')) {
  console.log(listUnusedExports().join('\n'));
} else {
  const complaints = [
    ...findUpwardImports(),
    ...findFileCircles(),
    ...(process.argv.includes('--folders') ? findFolderCircles() : []),
  ];
  console.log(complaints.join('\n') || `${files.length} files import downwards, in no circle.`);
  process.exitCode = complaints.length > 0 ? 1 : 0;
}
