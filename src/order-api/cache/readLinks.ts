import type { Cache, Entity } from '@urql/exchange-graphcache';

/** The keys of the records in a cached list; nothing when the list isn't cached. */
export function readLinks(cache: Cache, entity: Entity, field: string): string[] | undefined {
  const links = cache.resolve(entity, field);
  return Array.isArray(links) ? links.filter((link) => typeof link === 'string') : undefined;
}
