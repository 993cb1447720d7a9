import type { Credit } from './customer.ts';

/** What is left of the credits that an order in the app may use, those that end first in front. */
export function usableCredits(credits: readonly Credit[], now: Date): Credit[] {
  return credits
    .filter(({ creditType, expiresAt }) => creditType !== 'IN_STORE_ONLY' && !(expiresAt && new Date(expiresAt) <= now))
    .sort((one, other) => (one.expiresAt ?? '9999').localeCompare(other.expiresAt ?? '9999'));
}

export function availableCredit(credits: readonly Credit[], now: Date): number {
  return usableCredits(credits, now).reduce((sum, { remainingAmount }) => sum + remainingAmount, 0);
}

/** Gives back what an order has used, as far as the credits were ever worth that much. */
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
