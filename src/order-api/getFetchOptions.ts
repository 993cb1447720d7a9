interface FetchOptions {
  /** For a single operation: a sign-in sends an access token that isn't stored yet. */
  extraHeaders?: Record<string, string>;
}

/** The settings of a request to the order API. The client adds the credentials. */
export function getFetchOptions({ extraHeaders }: FetchOptions = {}): RequestInit {
  return { headers: { ...extraHeaders } };
}
