import { canTakeFocus, checkIfInReach, findControls, PAGES } from './findControls';

const FOLLOWING = 4;

/**
 * For an element that is about to go. The returned function finds the control that takes over the keyboard's focus:
 * `origin` if it is still there, else what stands in the element's place now, else the nearest control. It finds none
 * when the page around the element has gone, too. In a browser only.
 */
export function prepareSuccessor(element: Element): (origin?: Element | null) => HTMLElement | undefined {
  const page = element.parentElement?.closest(PAGES);
  const surroundings: { parent: Element; next: Element | null }[] = [];
  for (let child = element; child.parentElement; child = child.parentElement) {
    surroundings.push({ parent: child.parentElement, next: child.nextElementSibling });
  }

  return (origin) => {
    if (page && !checkIfInReach(page)) return undefined;
    if (origin instanceof HTMLElement && canTakeFocus(origin)) return origin;
    for (const { parent, next } of surroundings) {
      const controls = parent.isConnected ? findControls(parent).filter((found) => !element.contains(found)) : [];
      const following =
        next?.isConnected &&
        controls.find((found) => found === next || next.compareDocumentPosition(found) & FOLLOWING);
      if (controls[0]) return following || controls[0];
    }
    return undefined;
  };
}
