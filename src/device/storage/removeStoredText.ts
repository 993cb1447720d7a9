import { storage } from './storage';

export function removeStoredText(key: string): void {
  storage.remove(key);
}
