interface FetchOptions {
  /** For one operation only: a sign-in brings an access token that isn't stored yet. */
  extraHeaders?: Record<string, string>;
}

/** How a request to the order API is sent; the client adds what tells who is asking. */
export function getFetchOptions({ extraHeaders }: FetchOptions = {}): RequestInit {
  return { headers: { ...extraHeaders } };
}
