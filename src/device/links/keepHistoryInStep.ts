/** A phone has no addresses that could fall behind its screens. */
export function keepHistoryInStep(): void {}
