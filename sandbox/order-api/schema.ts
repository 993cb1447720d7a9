import { readFileSync } from 'node:fs';

import { buildSchema } from 'graphql';

/** The same file makes the app's types. npm starts scripts in the repository's root, so the path works. */
export const schema = buildSchema(readFileSync('schema/order-api.graphql', 'utf8'));
