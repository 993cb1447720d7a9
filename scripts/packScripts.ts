import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** The cost of one more request, as bytes of script that a screen would load without needing them. */
const REQUEST_BYTES = 4_000;

/** With this first line, Chrome compiles a script while it arrives. Otherwise, it does so while the guest waits. */
const EARLY_COMPILING = '//# allFunctionsCalledOnLoad\n';

const base = '/_expo/static/js/web/';
const listPattern = /\["\/_expo\/static\/js\/web\/[^\]]*\]/g;
const namesIn = (list: string): string[] => JSON.parse(list).map((path: string) => path.slice(base.length));

interface Pack {
  names: string[];
  bytes: number;
  /** Indexes in `lists`. */
  neededBy: Set<number>;
}

/** How many bytes joining two packs saves, with the cost of requests included. */
function getGain(one: Pack, other: Pack): number {
  const together = one.neededBy.intersection(other.neededBy).size;
  const inVain = other.bytes * (one.neededBy.size - together) + one.bytes * (other.neededBy.size - together);
  return together * REQUEST_BYTES - inVain;
}

function findBestPair(all: readonly Pack[]): [Pack, Pack] | undefined {
  let best: [Pack, Pack] | undefined;
  let most = 0;
  for (const [place, one] of all.entries()) {
    for (const other of all.slice(place + 1)) {
      const gain = getGain(one, other);
      if (gain <= most) continue;
      most = gain;
      best = [one, other];
    }
  }
  return best;
}

/**
 * The bundler makes a script for each set of modules that some screens share. One screen then needs dozens of them, and
 * the first script has to know all their long names. This joins scripts that are mostly needed together, and gives them
 * short names.
 */
export function packScripts(folder: string): void {
  const scripts = new Map(
    readdirSync(join(folder, base))
      .filter((name) => name.endsWith('.js'))
      .map((name) => [name, readFileSync(join(folder, base, name), 'utf8')]),
  );

  /** Each list names the scripts of one screen, or of something else that is loaded when it is first needed. */
  const lists = [...new Set([...scripts.values()].flatMap((text) => text.match(listPattern) ?? []))];

  const packs = new Set<Pack>();
  const packOf = new Map<string, Pack>();
  for (const [place, list] of lists.entries()) {
    for (const name of namesIn(list)) {
      const text = scripts.get(name) ?? '';
      // A worker's script has its own runtime, so it can't be joined.
      if (!text.startsWith('__d(')) continue;
      const pack = packOf.get(name) ?? { names: [name], bytes: text.length, neededBy: new Set() };
      pack.neededBy.add(place);
      packs.add(pack);
      packOf.set(name, pack);
    }
  }

  if (packs.size === 0) throw new Error('The bundler writes its scripts, or their lists, in another way by now.');

  for (let pair = findBestPair([...packs]); pair; pair = findBestPair([...packs])) {
    const [one, other] = pair;
    packs.delete(other);
    one.names.push(...other.names);
    one.bytes += other.bytes;
    one.neededBy = one.neededBy.union(other.neededBy);
    for (const name of other.names) packOf.set(name, one);
  }

  const packsIn = (text: string) =>
    (text.match(listPattern) ?? []).flatMap(namesIn).flatMap((name) => packOf.get(name) ?? []);

  /**
   * Browsers cache a script for good under its name, so the name must follow from the content. The content includes the
   * names of the scripts that it loads, and so on.
   */
  function getFileName(pack: Pack): string {
    const reached = new Set([pack]);
    for (const { names } of reached) {
      for (const name of names) for (const next of packsIn(scripts.get(name) ?? '')) reached.add(next);
    }
    const content = [pack, ...reached].map(({ names }) => names.toSorted().join()).join('\n');
    return `${createHash('sha256').update(content).digest('hex').slice(0, 10)}.js`;
  }
  const fileNames = new Map([...packs].map((pack) => [pack, getFileName(pack)]));

  const finish = (text: string) =>
    EARLY_COMPILING +
    text.replace(listPattern, (list) => {
      const paths = namesIn(list).map((name) => {
        const pack = packOf.get(name);
        return pack ? `/_expo/${fileNames.get(pack)}` : base + name;
      });
      return JSON.stringify([...new Set(paths)]);
    });

  for (const [pack, fileName] of fileNames) {
    writeFileSync(join(folder, '_expo', fileName), finish(pack.names.map((name) => scripts.get(name)).join('\n')));
    for (const name of pack.names) rmSync(join(folder, base, name));
  }
  for (const [name, text] of scripts) if (!packOf.has(name)) writeFileSync(join(folder, base, name), finish(text));
  console.log(`${packOf.size} scripts joined into ${packs.size}`);
}
