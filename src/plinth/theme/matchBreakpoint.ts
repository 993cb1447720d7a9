/** Values stand in the order of the breakpoints, the narrowest first; the last one holds for all wider ones too. */
export function matchBreakpoint<Value>(position: number, values: readonly Value[]): Value {
  return values[Math.min(position, values.length - 1)] as Value;
}
