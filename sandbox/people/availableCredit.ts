import type { Credit } from './customer.ts';

/** The credits that an order in the app can still use. Those that end first come first. */
export function usableCredits(credits: readonly Credit[], now: Date): Credit[] {
  return credits
    .filter(({ creditType, expiresAt }) => creditType !== 'IN_STORE_ONLY' && !(expiresAt && new Date(expiresAt) <= now))
    .sort((one, other) => (one.expiresAt ?? '9999').localeCompare(other.expiresAt ?? '9999'));
}

export function availableCredit(credits: readonly Credit[], now: Date): number {
  return usableCredits(credits, now).reduce((sum, { remainingAmount }) => sum + remainingAmount, 0);
}

/** Gives back the credit that an order has used. No credit gets more than its original value. */
export function returnCredit(credits: readonly Credit[], amount: number): void {
  let left = amount;
  for (const credit of credits) {
    const part = Math.min(left, credit.amount - credit.remainingAmount);
    credit.remainingAmount += part;
    left -= part;
  }
}

export function spendCredit(credits: readonly Credit[], amount: number, now: Date): void {
  let left = amount;
  for (const credit of usableCredits(credits, now)) {
    const part = Math.min(left, credit.remainingAmount);
    credit.remainingAmount -= part;
    left -= part;
  }
}
