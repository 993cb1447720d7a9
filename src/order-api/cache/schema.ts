import type { CacheExchangeOpts } from '@urql/exchange-graphcache';

import { schemaTable } from '../schemaTable.generated';

interface TypeReference {
  kind: string;
  name?: string;
  ofType?: TypeReference;
}

const split = (names = '') => names.split(' ').filter(Boolean);

function readMarks(marks: string): TypeReference {
  if (marks.endsWith('!')) return { kind: 'NON_NULL', ofType: readMarks(marks.slice(0, -1)) };
  if (marks.endsWith(']')) return { kind: 'LIST', ofType: readMarks(marks.slice(1, -1)) };
  return { kind: 'SCALAR', name: 'Any' };
}

function readField(field: string) {
  const [name = ''] = /^\w+/.exec(field) ?? [];
  return { name, type: readMarks(field.slice(name.length)), args: [] };
}

function readType([name, [kind, members, interfaces]]: [string, readonly string[]]) {
  if (kind === 'UNION') {
    return { kind, name, possibleTypes: split(members).map((type) => ({ kind: 'OBJECT', name: type })) };
  }
  return {
    kind: kind === 'OBJECT' ? kind : 'INTERFACE',
    name,
    fields: split(members).map(readField),
    interfaces: split(interfaces).map((type) => ({ kind: 'INTERFACE', name: type })),
    possibleTypes: [],
  };
}

/** The order API's schema, in the form that the cache needs. */
export const schema: NonNullable<CacheExchangeOpts['schema']> = {
  __schema: {
    queryType: { name: 'Query', kind: 'OBJECT' },
    mutationType: { name: 'Mutation', kind: 'OBJECT' },
    subscriptionType: null,
    types: Object.entries(schemaTable).map(readType),
  },
};

/** The fields of each object type of the order API. */
export const fieldsByType = new Map(
  Object.entries(schemaTable).flatMap(([type, [kind, fields]]) =>
    kind === 'OBJECT' ? [[type, split(fields).map((field) => field.replace(/\W+$/, ''))] as const] : [],
  ),
);
