/** Hands out the order API's ids: decimal digits, never 0, the same ones after every start. */
export class Ids {
  #last: number;

  constructor(first: number) {
    this.#last = first - 1;
  }

  next(): string {
    this.#last += 1;
    return String(this.#last);
  }
}
