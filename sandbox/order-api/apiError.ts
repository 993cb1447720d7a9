import { GraphQLError } from 'graphql';

/** A refusal that the typed results have no member for: the request as a whole was wrong. */
export function apiError(code: string, message: string): GraphQLError {
  return new GraphQLError(message, { extensions: { code } });
}

/** Ends the caller's session in the app. So only operations that a guest can't use may answer this. */
export function notSignedIn(): GraphQLError {
  return apiError('UNAUTHENTICATED', 'Please login to continue');
}
