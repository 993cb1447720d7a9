/** The port that the app was built for. The first worker's sandbox has it, the next worker's the next one. */
export const firstPort = Number(process.env.SANDBOX_PORT ?? 4011);
export const ownPort = firstPort + Number(process.env.TEST_PARALLEL_INDEX ?? 0);

/** The outside world of this worker's journeys: nobody else turns its clock or fills its bags. */
export const sandbox = `http://localhost:${ownPort}`;

/** Gives the sandbox an order: set its clock, make an operation fail, begin anew. sandbox/README.md lists them. */
export async function tellSandbox(order: Record<string, unknown>): Promise<void> {
  const response = await fetch(`${sandbox}/control`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(order),
  });
  if (!response.ok) throw new Error(await response.text());
}

interface SandboxState {
  charges: { amount: number; status: string; paidWith: string }[];
  giftCardMails: { to: string }[];
  /** Those that a register would take now. */
  registerCodes: { token: string; paymentMethodId?: string }[];
  /** By the address that they were mailed to. */
  signInCodes: Record<string, string>;
}

/** What has come of the journey outside the app. */
export async function readSandbox(): Promise<SandboxState> {
  const response = await fetch(`${sandbox}/control`);
  return response.json();
}
