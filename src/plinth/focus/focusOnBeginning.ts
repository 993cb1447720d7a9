import { checkIfInReach, PAGES } from './findControls';

/**
 * Takes the focus to where the open page begins, or one of its regions: to the heading, if there is one, for the screen
 * reader to go on from there. In a browser only.
 */
export function focusOnBeginning(region: HTMLElement = document.body): void {
  const find = (selector: string) =>
    [...region.querySelectorAll<HTMLElement>(selector)].find(
      (element) => checkIfInReach(element) && !element.closest('[aria-hidden="true"]'),
    );
  const isPage = region === document.body;
  const place = find('h1') ?? (isPage ? find(PAGES) : (find('h2') ?? region));
  if (place) focusOnPlace(place);
}

/** Focuses on an element at which the tab key may not stop. In a browser only. */
export function focusOnPlace(place: HTMLElement): void {
  if (place.tabIndex < 0) {
    place.tabIndex = -1;
    place.style.outlineStyle = 'none';
  }
  place.focus({ preventScroll: true });
}
