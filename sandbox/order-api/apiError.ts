import { GraphQLError } from 'graphql';

/** A refusal outside the typed results: the request as a whole was wrong. */
export function apiError(code: string, message: string): GraphQLError {
  return new GraphQLError(message, { extensions: { code } });
}

/** Ends the caller's session in the app, so only operations that make no sense for a guest may answer it. */
export function notSignedIn(): GraphQLError {
  return apiError('UNAUTHENTICATED', 'Please login to continue');
}
