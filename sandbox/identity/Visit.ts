import type { IncomingMessage, ServerResponse } from 'node:http';

import type { IdentityProvider } from './identityProvider.ts';

/** One request to the identity provider. */
export interface Visit {
  request: IncomingMessage;
  response: ServerResponse;
  url: URL;
  provider: IdentityProvider;
}
