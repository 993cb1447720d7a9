/** In a browser only tabs and options can be selected. */
export function getCurrentProps(isCurrent: boolean) {
  return { 'aria-current': isCurrent };
}
