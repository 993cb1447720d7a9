import { attempt } from '../attempt';
import { storage } from './storage';

/** A full storage loses the text, not the caller's work. */
export function setStoredText(key: string, text: string): void {
  attempt(`Storing "${key}"`, () => storage.set(key, text));
}
