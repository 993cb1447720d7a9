import type { SerializedEntries } from '@urql/exchange-graphcache';

/** The entries that some query still leads to: the cache drops the others from its memory, but not from the device. */
export function findReachableEntries(entries: SerializedEntries): SerializedEntries {
  const namesByRecord = new Map<string, string[]>();
  for (const name of Object.keys(entries)) {
    const record = name.slice(0, name.indexOf('.'));
    const names = namesByRecord.get(record);
    if (names) names.push(name);
    else namesByRecord.set(record, [name]);
  }

  const reachable: SerializedEntries = {};
  // A set may grow while it is walked through.
  const records = new Set(['Query']);
  for (const record of records) {
    for (const name of namesByRecord.get(record) ?? []) {
      const value = entries[name];
      reachable[name] = value;
      // A colon marks a link to other records.
      if (!value?.startsWith(':')) continue;
      const links: (string | null)[] = [JSON.parse(value.slice(1))].flat(Number.POSITIVE_INFINITY);
      for (const link of links) {
        if (link) records.add(link.replaceAll('.', '%2e'));
      }
    }
  }
  return reachable;
}
