import type { Session } from '../people/session.ts';
import type { World } from '../world.ts';

/** What a field of the order API may look at while it answers. */
export interface ApiContext {
  world: World;
  /** The guest or customer behind the request's CSRF token. */
  session: Session;
  /** The identity provider's token, as the request brought it; empty without one. */
  identityToken: string;
  /** Where the caller reaches this server, for the addresses of pictures. */
  origin: string;
}

/**
 * A field of `Query` or `Mutation`. What it returns is read by the schema's field names; a function among its
 * members is called with the field's arguments and the context. Members of unions and interfaces carry `__typename`.
 */
// biome-ignore lint/suspicious/noExplicitAny: the schema has checked the arguments before they arrive here
export type RootField = (args: any, context: ApiContext) => unknown;
export type RootFields = Record<string, RootField>;
