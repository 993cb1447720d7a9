import type { Cache } from '@urql/exchange-graphcache';

/** Marks the answer to every query as unknown; queries on screen are asked again. */
export function forgetAnswers(cache: Cache, { except }: { except?: string } = {}): void {
  for (const { fieldName, arguments: args } of cache.inspectFields('Query')) {
    if (fieldName !== except) cache.invalidate('Query', fieldName, args);
  }
}
