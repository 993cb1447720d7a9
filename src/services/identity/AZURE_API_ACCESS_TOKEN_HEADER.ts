/** The request header that tells the order API who signs in, as the identity provider's bare access token. */
export const AZURE_API_ACCESS_TOKEN_HEADER = 'ApiAuthorizationToken';
