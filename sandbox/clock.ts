/** The sandbox's clock. It follows the machine's clock until a caller sets it; then it ticks on from that time. */
export class Clock {
  #offsetMs = 0;

  now(): Date {
    return new Date(Date.now() + this.#offsetMs);
  }

  /** Moves to a moment, or back to the machine's own time. */
  set(moment: Date | null): void {
    this.#offsetMs = moment ? moment.getTime() - Date.now() : 0;
  }

  advance(minutes: number): void {
    this.#offsetMs += minutes * 60_000;
  }
}
