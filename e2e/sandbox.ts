const control = `http://localhost:${process.env.SANDBOX_PORT ?? 4011}/control`;

/** Gives the sandbox an order: set its clock, make an operation fail, begin anew. sandbox/README.md lists them. */
export async function tellSandbox(order: Record<string, unknown>): Promise<void> {
  const response = await fetch(control, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(order),
  });
  if (!response.ok) throw new Error(await response.text());
}
