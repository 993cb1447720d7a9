import type { BrowserContext } from 'playwright/test';

/** The port that the app was built for. The first worker's sandbox has it, the next worker's the next one. */
const firstPort = Number(process.env.SANDBOX_PORT ?? 4011);

/** The outside world of this worker's journeys: nobody else turns its clock or fills its bags. */
export const sandbox = `http://localhost:${firstPort + Number(process.env.TEST_PARALLEL_INDEX ?? 0)}`;

export async function leadToOwnSandbox(context: BrowserContext): Promise<void> {
  const builtFor = `http://localhost:${firstPort}`;
  if (sandbox === builtFor) return;
  await context.route(
    ({ origin }) => origin === builtFor,
    (route) => route.continue({ url: route.request().url().replace(builtFor, sandbox) }),
  );
}

/** Gives the sandbox an order: set its clock, make an operation fail, begin anew. sandbox/README.md lists them. */
export async function tellSandbox(order: Record<string, unknown>): Promise<void> {
  const response = await fetch(`${sandbox}/control`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(order),
  });
  if (!response.ok) throw new Error(await response.text());
}
