/** Like the list's own `includes`, for any value, which it proves to be one of the list's. */
export function includes<Item>(list: readonly Item[], value: unknown): value is Item {
  return list.some((item) => item === value);
}
