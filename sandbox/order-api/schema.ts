import { readFileSync } from 'node:fs';

import { buildSchema } from 'graphql';

/** The contract that the app's types are made from too. npm starts everything in the repository's root. */
export const schema = buildSchema(readFileSync('schema/order-api.graphql', 'utf8'));
