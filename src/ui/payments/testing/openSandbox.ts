/*
 * Replaces the global fetch with one that answers from the sandbox within the same process. The
 * path decides the route: what begins with /payments/ goes to the vendor's handler through
 * imitated Node objects, and the rest is parsed as an order API operation and executed. Both
 * routes share one world and one set of rules, and log to one list. blockFrom wraps the fetch it
 * finds when called, so it has to come after openSandbox.
 */
import { EventEmitter } from 'node:events';
import type { IncomingMessage, ServerResponse } from 'node:http';

import { Rules } from '../../../../sandbox/control/rules';
import { executeApiRequest } from '../../../../sandbox/order-api/execute';
import { TestApi } from '../../../../sandbox/orders/testApi';
import { answerPayments } from '../../../../sandbox/payments/answerPayments';

/** Passes a request directly to the sandbox's payment vendor, without a network. */
function askVendor(url: URL, body: string, signal: AbortSignal | null | undefined, { world }: TestApi, rules: Rules) {
  // The generator makes the body readable piece by piece with for await, as a Node request is.
  const request = Object.assign(
    (async function* () {
      yield Buffer.from(body);
    })(),
    { method: 'POST', headers: { 'content-type': 'application/json' } },
  );
  return new Promise<Response>((resolve, reject) => {
    const response = Object.assign(new EventEmitter(), {
      req: { headers: {} },
      // Returning the response lets the handler chain end() onto writeHead().
      writeHead: (status: number) => Object.assign(response, { status }),
      end: (text: string) => resolve({ ok: true, status: 200, json: async () => JSON.parse(text) } as Response),
    });
    // The close event tells the handler that the caller has left; the rejection then ends the
    // caller's own wait.
    signal?.addEventListener('abort', () => {
      response.emit('close');
      reject(new Error('Called off'));
    });
    // Without the catch, a handler that fails before end() would leave the caller waiting forever.
    answerPayments(request as unknown as IncomingMessage, response as unknown as ServerResponse, url, {
      world,
      rules,
    }).catch(reject);
  });
}

/** Opens the sandbox's order API and payment vendor, on a Wednesday at noon. They record their requests. */
export function openSandbox() {
  const api = new TestApi();
  const rules = new Rules();
  const asked: { name: string; variables: Record<string, unknown> }[] = [];

  globalThis.fetch = async (address, init) => {
    // The base is used only for relative addresses, which URL would otherwise refuse.
    const url = new URL(String(address), 'http://sandbox');
    const text = String(init?.body);
    if (url.pathname.startsWith('/payments/')) {
      asked.push({ name: url.pathname, variables: {} });
      return askVendor(url, text, init?.signal, api, rules);
    }
    const { operationName: name, query, variables = {} } = JSON.parse(text);
    asked.push({ name, variables });
    // These are read anew for each request, so a change to the api between two requests counts
    // from the next one.
    const { world, csrf, identityToken } = api;
    const context = { world, session: world.people.sessionFor(csrf), identityToken, origin: 'http://sandbox' };
    // The execution isn't given the signal, so calling off ends the caller's wait but not the work
    // itself.
    const isCalledOff = new Promise<never>((_, reject) => {
      init?.signal?.addEventListener('abort', () => reject(new Error('Called off')));
    });
    const answer = await Promise.race([executeApiRequest({ query, variables }, context, rules), isCalledOff]);
    const headers = new Headers({ 'content-type': 'application/json' });
    return { ok: true, status: 200, headers, text: async () => JSON.stringify(answer) } as Response;
  };

  return { ...{ api, rules, asked }, count: (name: string) => asked.filter((one) => one.name === name).length };
}

/**
 * Has a firewall refuse an operation, and all that follows it. Gives the function that ends this. When the browser sends
 * the operation twice, the first request has got through.
 */
export function blockFrom(operation: string, isSentTwice = false): () => void {
  const { fetch } = globalThis;
  let isBlocked = false;
  globalThis.fetch = async (...request) => {
    // With 'A' as the operation, B passes, then A gets 403, and so does every later request, B
    // included.
    const isFirst = !isBlocked && JSON.parse(String(request[1]?.body)).operationName === operation;
    if (!isBlocked && !isFirst) return fetch(...request);
    // The real answer is dropped: the sandbox has carried out the operation, yet the caller sees
    // only the refusal.
    if (isFirst && isSentTwice) await fetch(...request);
    isBlocked = true;
    const headers = new Headers({ 'content-type': 'text/html' });
    return { ok: false, status: 403, headers, text: async () => 'Forbidden' } as Response;
  };
  return () => {
    globalThis.fetch = fetch;
  };
}
