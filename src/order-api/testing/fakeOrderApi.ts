/** A GraphQL answer, an error for a lost connection, or what makes one of the two from the request. */
type Answer = object | Error | ((request: FakeRequest) => object | Promise<object>);

interface FakeRequest {
  name: string;
  variables: Record<string, unknown>;
  headers: Headers;
}

/** Plays the order API in a test: it answers each operation by its name, and keeps what was asked. */
export function fakeOrderApi(answers: Record<string, Answer>, responseHeaders: Record<string, string> = {}) {
  const requests: FakeRequest[] = [];
  jest.spyOn(console, 'debug').mockImplementation();

  globalThis.fetch = async (_, init) => {
    const { operationName: name, variables = {} } = JSON.parse(String(init?.body));
    const request = { name, variables, headers: new Headers(init?.headers) };
    requests.push(request);
    const given = answers[name] ?? new Error(`There is no answer for ${name}.`);
    const answer = typeof given === 'function' ? await given(request) : given;
    if (answer instanceof Error) throw answer;
    const headers = new Headers({ 'content-type': 'application/json', ...responseHeaders });
    return { status: 200, headers, text: async () => JSON.stringify(answer) } as Response;
  };

  return { answers, requests, names: () => requests.map(({ name }) => name) };
}
