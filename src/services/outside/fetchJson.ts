/** Nobody waits longer for an outside service: what depends on it goes on without. */
const PATIENCE_MS = 10_000;

/** Reads what an outside service answers over HTTP. Fails when it refuses, can't be reached or takes too long. */
export async function fetchJson<Answer>(url: URL, headers?: Record<string, string>): Promise<Answer> {
  const response = await fetch(url.href, { headers, signal: AbortSignal.timeout(PATIENCE_MS) });
  if (!response.ok) throw new Error(`${url.host} answered with ${response.status}`);
  return response.json();
}
