const CONTROLS = 'a[href], button, input, select, textarea, iframe, [tabindex]';

export function canTakeFocus(element: HTMLElement): boolean {
  return element.tabIndex >= 0 && !element.matches(':disabled, [inert] *') && (element.checkVisibility?.() ?? true);
}

/** All elements at which the tab key stops, inside a browser's element. */
export function findControls(region: Element): HTMLElement[] {
  return [...region.querySelectorAll<HTMLElement>(CONTROLS)].filter(canTakeFocus);
}
