/*
 * Replaces the global fetch with a function that answers from sandbox objects in memory, and gives
 * a test the client, the state and the rules behind the answers. Paths under /places/ go to the
 * address search; any other request is read as a GraphQL operation, noted in the list of questions
 * and executed.
 */
import { createClient } from '@/order-api/createClient';

import { Rules } from '../../../../sandbox/control/rules';
import { executeApiRequest } from '../../../../sandbox/order-api/execute';
import { TestApi } from '../../../../sandbox/orders/testApi';
import { answerPlaces } from '../../../../sandbox/places/answerPlaces';

interface Question {
  name: string;
  variables: Record<string, unknown>;
}

/** The sandbox's order API and address search, without a network. */
export function openOutsideWorld({ signedInAs }: { signedInAs?: string } = {}) {
  jest.spyOn(console, 'debug').mockImplementation();
  const sandbox = new TestApi();
  const rules = new Rules();
  const questions: Question[] = [];
  if (signedInAs) sandbox.world.people.signInAs(sandbox.csrf, signedInAs);

  globalThis.fetch = async (input, init) => {
    const url = new URL(String(input), 'http://sandbox');
    let body = '';
    if (url.pathname.startsWith('/places/')) {
      // Stands in for a server's response. The body is used right after the call, so answerPlaces
      // must call end before it returns.
      const response = { writeHead: () => {}, end: (text: string) => (body = text) };
      answerPlaces(url, response as never);
    } else {
      const { operationName, query, variables } = JSON.parse(String(init?.body));
      // Noted before it runs, so a query whose execution throws is in the list too.
      questions.push({ name: operationName, variables });
      // Read anew for each request, so a session that a test changes in between counts for the
      // next one.
      const { world, csrf, identityToken } = sandbox;
      const context = { world, session: world.people.sessionFor(csrf), identityToken, origin: 'http://sandbox' };
      const answer = await executeApiRequest({ query, operationName, variables }, context, rules);
      body = JSON.stringify(answer);
    }
    const headers = new Headers({ 'content-type': 'application/json' });
    return { ok: true, status: 200, headers, text: async () => body, json: async () => JSON.parse(body) } as Response;
  };

  return {
    client: createClient({ errorHandlerReference: {}, logOutHandlerReference: {} }),
    sandbox,
    rules,
    /** The queries that the order API got, in order. */
    questions,
  };
}
