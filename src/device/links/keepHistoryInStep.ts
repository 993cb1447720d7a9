/** A phone has no addresses, so there is nothing to keep in step. */
export function keepHistoryInStep(): void {}
