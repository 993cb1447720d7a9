/** The time at which a JSON Web Token expires, in ms; 0 for an invalid token. */
function readExpiry(token: string): number {
  try {
    const claims = token.split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/')));
    return Number(exp) * 1000 || 0;
  } catch {
    return 0;
  }
}

/** How far the identity provider's clock is ahead of the device's, and when that was measured. */
let clockError = { milliseconds: 0, foundAt: 0 };

/** Compares the clocks with a new token, since the provider also tells for how many seconds it is valid. */
export function compareClocks(accessToken: string, lifetimeSeconds: unknown): void {
  const lifetime = Number(lifetimeSeconds) * 1000;
  const expiry = readExpiry(accessToken);
  const now = Date.now();
  if (expiry && lifetime) clockError = { milliseconds: expiry - lifetime - now, foundAt: now };
}

function getProviderTime(): number {
  const now = Date.now();
  // The device's clock was set back since the measurement, so it is probably right now.
  if (now < clockError.foundAt) clockError = { milliseconds: 0, foundAt: 0 };
  return now + clockError.milliseconds;
}

interface Question {
  accessToken: string;
  safeGuardMinutes: number;
}

/** Whether the token will have expired in this many minutes. */
export function checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes }: Question): boolean {
  return readExpiry(accessToken) <= getProviderTime() + safeGuardMinutes * 60_000;
}
