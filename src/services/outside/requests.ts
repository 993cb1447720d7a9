import { Platform } from 'react-native';

import { checkIfInLocalDevelopmentMode, getLocalDevelopmentHost } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';

const getOrderApiUrl = () => getEnvVars().GRAPHQL_ENDPOINT || 'http://localhost:4001';

/** Whether the app uses the sandbox's order API. A real one doesn't have the sandbox's other addresses. */
export function checkIfBesideSandbox(): boolean {
  return new URL(getOrderApiUrl()).hostname === 'localhost';
}

/** Gives an address of the sandbox. It has the same host as its order API, and plays the services that have no key. */
export function getSandboxUrl(path: string): URL {
  const url = new URL(path, getOrderApiUrl());
  // On a phone, "localhost" isn't the developer's machine.
  if (url.hostname === 'localhost' && checkIfInLocalDevelopmentMode()) url.hostname = getLocalDevelopmentHost();
  return url;
}

/** Lets the first screen's own scripts and pictures load before a company's package. A phone has them already. */
export const waitForFirstScreen = (): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, Platform.OS === 'web' ? 3000 : 0));

/** A request to an outside service fails after this time. The app then goes on without its answer. */
const PATIENCE_MS = 10_000;

/**
 * Reads what an outside service answers over HTTP, with a body to a report. Fails when it refuses, can't be reached or
 * takes too long.
 */
export async function fetchJson<Answer>(
  url: URL,
  headers?: Record<string, string>,
  patienceMs = PATIENCE_MS,
  body?: object,
): Promise<Answer> {
  const report = body && { method: 'POST', body: JSON.stringify(body) };
  const response = await fetch(url.href, { ...report, headers, signal: AbortSignal.timeout(patienceMs) });
  if (!response.ok) throw new Error(`${url.host} answered with ${response.status}`);
  return response.json();
}

/** When a page closes, browsers finish only requests up to this size. */
const LARGEST_FAREWELL = 30_000;

/** Sends data to an outside service. Fails only when another try may help: it can't be reached or is overloaded. */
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

/**
 * Waits for a result, but no longer than this time. It never rejects: after a failure, as without an answer, the result
 * is undefined.
 */
export function settleWithin<Result>(milliseconds: number, work: Promise<Result>): Promise<Result | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(undefined), milliseconds);
    const settle = (result?: Result) => {
      clearTimeout(timer);
      resolve(result);
    };
    work.then(settle, () => settle());
  });
}
