/** The moment in milliseconds that a JSON Web Token names in its middle part; 0 for a text that is none. */
function readExpiry(token: string): number {
  try {
    const claims = token.split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/')));
    return Number(exp) * 1000 || 0;
  } catch {
    return 0;
  }
}

/** By how much the identity provider's clock is ahead of the device's, and when that was found. */
let clockError = { milliseconds: 0, foundAt: 0 };

/** Compares the clocks by a token that has just come: the provider also says for how many seconds it is good. */
export function compareClocks(accessToken: string, lifetimeSeconds: unknown): void {
  const lifetime = Number(lifetimeSeconds) * 1000;
  const expiry = readExpiry(accessToken);
  const now = Date.now();
  if (expiry && lifetime) clockError = { milliseconds: expiry - lifetime - now, foundAt: now };
}

function getProviderTime(): number {
  const now = Date.now();
  // The device's clock was set back since then, and is right by now.
  if (now < clockError.foundAt) clockError = { milliseconds: 0, foundAt: 0 };
  return now + clockError.milliseconds;
}

interface Question {
  accessToken: string;
  safeGuardMinutes: number;
}

/** Whether the token is of no use any more so many minutes from now. */
export function checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes }: Question): boolean {
  return readExpiry(accessToken) <= getProviderTime() + safeGuardMinutes * 60_000;
}
