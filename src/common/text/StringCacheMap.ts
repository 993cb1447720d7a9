const USUAL_LIMIT = 16;

/**
 * Remembers what was found for the last texts, in two generations. When the newer one holds `limit` entries, it
 * replaces the older one, whose entries are forgotten.
 */
export class StringCacheMap<Value> {
  readonly #limit: number;
  readonly #hard: boolean;
  #stores = 0;
  #current = new Map<string, Value>();
  #previous = new Map<string, Value>();

  /** With `hard`, reading an older entry stores it again in the newer generation. */
  constructor(limit = USUAL_LIMIT, hard = true) {
    this.#limit = limit || USUAL_LIMIT;
    this.#hard = hard;
  }

  set(key: string, value: Value): this {
    this.#stores += 1;
    if (this.#stores > this.#limit) {
      this.#stores = 1;
      this.#previous = this.#current;
      this.#current = new Map();
    }
    this.#current.set(key, value);
    return this;
  }

  get(key: string): Value | undefined {
    const value = this.#previous.get(key);
    if (this.#current.has(key) || value === undefined) return this.#current.get(key);
    if (this.#hard) this.set(key, value);
    else this.#current.set(key, value);
    return value;
  }

  has(key: string): boolean {
    return this.#current.has(key) || this.#previous.has(key);
  }

  /** Removes an entry. Returns whether there was one. */
  delete(key: string): boolean {
    const isKnown = this.has(key);
    this.#current.delete(key);
    this.#previous.delete(key);
    return isKnown;
  }
}
