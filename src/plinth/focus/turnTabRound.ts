import { findControls } from './findControls';

/** When the tab key reaches one end of a region, this moves the focus to its other end. */
export function turnTabRound(event: KeyboardEvent, region: HTMLElement): void {
  if (event.key !== 'Tab' || event.defaultPrevented) return;
  const controls = findControls(region);
  const [first, last] = [controls[0], controls.at(-1)];
  const current = document.activeElement;
  const isAtEnd = current === (event.shiftKey ? first : last) || (event.shiftKey && current === region);
  if (!isAtEnd && first) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
}
