/** A GraphQL answer, an error for a lost connection, or a function that makes one of these from the request. */
type Answer = object | Error | ((request: FakeRequest) => object | Promise<object>);

interface FakeRequest {
  name: string;
  variables: Record<string, unknown>;
  headers: Headers;
}

/** Plays the order API in a test. It answers each operation by its name, and records the requests. */
export function fakeOrderApi(answers: Record<string, Answer>, responseHeaders: Record<string, string> = {}) {
  const requests: FakeRequest[] = [];
  jest.spyOn(console, 'debug').mockImplementation();

  globalThis.fetch = async (_, init) => {
    const { operationName: name, variables = {} } = JSON.parse(String(init?.body));
    const request = { name, variables, headers: new Headers(init?.headers) };
    requests.push(request);
    const given = answers[name] ?? new Error(`There is no answer for ${name}.`);
    const isCalledOff = new Promise<Error>((resolve) => {
      init?.signal?.addEventListener('abort', () => resolve(new Error('Called off')));
    });
    const answer = await Promise.race([typeof given === 'function' ? given(request) : given, isCalledOff]);
    if (answer instanceof Error) throw answer;
    const headers = new Headers({ 'content-type': 'application/json', ...responseHeaders });
    return { status: 200, headers, text: async () => JSON.stringify(answer) } as Response;
  };

  return { answers, requests, names: () => requests.map(({ name }) => name) };
}
