import { storage } from './storage';

export function getStoredText(key: string): string | null {
  return storage.getString(key) ?? null;
}
