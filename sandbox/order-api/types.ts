import type { Session } from '../people/session.ts';
import type { World } from '../world.ts';

/** What a field's function can use to answer. */
export interface ApiContext {
  world: World;
  /** The guest or customer behind the request's CSRF token. */
  session: Session;
  /** The identity provider's token from the request; empty when the request has none. */
  identityToken: string;
  /** This server's address as the caller reached it, for the addresses of pictures. */
  origin: string;
}

/**
 * A field of `Query` or `Mutation`. Its result has the schema's field names; a function in it is called with the
 * field's arguments and the context. Members of unions and interfaces carry `__typename`.
 */
// biome-ignore lint/suspicious/noExplicitAny: the schema has checked the arguments before they arrive here
export type RootField = (args: any, context: ApiContext) => unknown;
export type RootFields = Record<string, RootField>;
