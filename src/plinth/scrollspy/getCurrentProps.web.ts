/** Marks the button for the item in view as "current": in a browser, only tabs and options can be "selected". */
export function getCurrentProps(isCurrent: boolean) {
  return { 'aria-current': isCurrent };
}
