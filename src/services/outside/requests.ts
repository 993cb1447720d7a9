import { checkIfInLocalDevelopmentMode, getLocalDevelopmentHost } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';

const getOrderApiUrl = () => getEnvVars().GRAPHQL_ENDPOINT || 'http://localhost:4001';

/** Whether the order API is the sandbox's. A real one must not be asked for what only the sandbox has. */
export function checkIfBesideSandbox(): boolean {
  return new URL(getOrderApiUrl()).hostname === 'localhost';
}

/** An address of the sandbox, which stands beside its order API and plays the services that have no key. */
export function getSandboxUrl(path: string): URL {
  const url = new URL(path, getOrderApiUrl());
  // A phone can't reach the developer's machine as "localhost".
  if (url.hostname === 'localhost' && checkIfInLocalDevelopmentMode()) url.hostname = getLocalDevelopmentHost();
  return url;
}

/** Nobody waits longer for an outside service: what depends on it goes on without. */
const PATIENCE_MS = 10_000;

/** Reads what an outside service answers over HTTP. Fails when it refuses, can't be reached or takes too long. */
export async function fetchJson<Answer>(url: URL, headers?: Record<string, string>): Promise<Answer> {
  const response = await fetch(url.href, { headers, signal: AbortSignal.timeout(PATIENCE_MS) });
  if (!response.ok) throw new Error(`${url.host} answered with ${response.status}`);
  return response.json();
}

/** Browsers let a page that closes finish no more than this. */
const LARGEST_FAREWELL = 30_000;

/** Tells an outside service something. Fails when another try may help: it can't be reached, or can't cope just now. */
export async function post(url: string, contentType: string, body: string): Promise<void> {
  const { status } = await fetch(url, {
    method: 'POST',
    headers: { 'content-type': contentType },
    body,
    keepalive: body.length < LARGEST_FAREWELL,
    signal: AbortSignal.timeout(PATIENCE_MS),
  });
  if (status >= 500 || status === 429 || status === 408) throw new Error(`${url} answered with ${status}`);
}

/** Waits for an outside service, but never longer than this. That it failed or was too slow is no news to the waiting. */
export function settleWithin(milliseconds: number, work: Promise<unknown>): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, milliseconds);
    const settle = () => {
      clearTimeout(timer);
      resolve();
    };
    work.then(settle, settle);
  });
}
