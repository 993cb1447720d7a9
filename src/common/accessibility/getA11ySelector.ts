import type { A11ySelector } from './A11Y_SELECTORS';

export const A11Y_SELECTOR_ATTRIBUTE = 'a11y-selector';

/** What tells repeated items apart: the group they belong to and their place in it. */
export type A11ySelectorPosition = { group?: string; index?: number };

/**
 * The platform's types don't know `dataSet`, which only the browser draws. A record of nothing else is refused, so it
 * also names a property that every view has.
 */
export type A11ySelectorResult = { props: { dataSet: Record<string, string>; testID?: undefined } };

/** For items of a list; a component marks a single view with `useA11ySelector`. */
export function getA11ySelector(
  selector: A11ySelector,
  { group, index }: A11ySelectorPosition = {},
): A11ySelectorResult {
  return {
    props: {
      dataSet: {
        [A11Y_SELECTOR_ATTRIBUTE]: selector,
        ...(group && { [`${A11Y_SELECTOR_ATTRIBUTE}-group`]: group }),
        ...(typeof index === 'number' && { [`${A11Y_SELECTOR_ATTRIBUTE}-index`]: String(index) }),
      },
    },
  };
}
