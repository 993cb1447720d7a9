interface Question {
  accessToken: string;
  safeGuardMinutes: number;
}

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

/** Whether the token is of no use any more so many minutes from now. */
export function checkIfAccessTokenHasExpired({ accessToken, safeGuardMinutes }: Question): boolean {
  return readExpiry(accessToken) <= Date.now() + safeGuardMinutes * 60_000;
}
