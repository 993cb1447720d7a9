/*
 * Makes and recognises session tokens: 16 random bytes, written as 32 lowercase hex digits.
 */
import { randomBytes } from 'node:crypto';

export function newCsrfToken(): string {
  return randomBytes(16).toString('hex');
}

export function isCsrfToken(text: string): boolean {
  return /^[0-9a-f]{32}$/.test(text);
}
