/** The app was built to ask this port. The first worker's sandbox has it; each further worker's has the next one. */
export const firstPort = Number(process.env.SANDBOX_PORT ?? 4011);
export const ownPort = firstPort + Number(process.env.TEST_PARALLEL_INDEX ?? 0);

/** The address of this worker's own sandbox: no other journey turns its clock or fills its bags. */
export const sandbox = `http://localhost:${ownPort}`;

/** Gives the sandbox an order, such as to set its clock or to make an operation fail. sandbox/README.md lists them. */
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
  /** The codes that a register would accept now. */
  registerCodes: { token: string; paymentMethodId?: string }[];
  /** The last code that each e-mail address was sent. */
  signInCodes: Record<string, string>;
}

/** Reads what the journey has changed outside the app. */
export async function readSandbox(): Promise<SandboxState> {
  const response = await fetch(`${sandbox}/control`);
  return response.json();
}
