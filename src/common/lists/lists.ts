/** Indexes wrap round at the list's end, and a negative one counts like its positive twin. */
export function getItemByIndex<Item>(list: readonly Item[], index: number): Item | undefined {
  return list[Math.abs(index % list.length)];
}

export function getRandomItem<Item>(list: readonly Item[]): Item | undefined {
  return list[Math.floor(Math.random() * list.length)];
}

/** Like the list's own `includes`, but takes any value, and tells TypeScript that it is one of the list's. */
export function includes<Item>(list: readonly Item[], value: unknown): value is Item {
  return list.some((item) => item === value);
}
