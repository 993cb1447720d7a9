const CONTROLS = 'a[href], button, input, select, textarea, iframe, [tabindex]';

/** Whether an element is shown, and neither disabled nor covered by another layer. */
export function checkIfInReach(element: Element): boolean {
  return !element.matches(':disabled, [inert], [inert] *') && (element.checkVisibility?.() ?? true);
}

export function canTakeFocus(element: HTMLElement): boolean {
  return element.tabIndex >= 0 && checkIfInReach(element);
}

/** All elements at which the tab key stops, inside a browser's element. */
export function findControls(region: Element): HTMLElement[] {
  return [...region.querySelectorAll<HTMLElement>(CONTROLS)].filter(canTakeFocus);
}
