/** Indexes wrap round the end of the list, and a negative one counts like its positive twin. */
export function getItemByIndex<Item>(list: readonly Item[], index: number): Item | undefined {
  return list[Math.abs(index % list.length)];
}
