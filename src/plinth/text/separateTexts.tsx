import { Children, Fragment, isValidElement, type PropsWithChildren, type ReactNode } from 'react';
import { Platform } from 'react-native';

/**
 * Gives each text that stands beside others an element of its own. A browser that translates the page puts its own nodes
 * in the place of texts. React then still finds the elements, but no longer a text among others: that would stay old, or
 * end the app when it goes. A component that returns only a text escapes this, and has to draw an element itself.
 */
export function separateTexts(children: ReactNode): ReactNode {
  if (Platform.OS !== 'web' || checkIfText(children)) return children;
  const parts = joinTexts(children);
  return parts.length === 1 && checkIfText(parts[0]) ? parts[0] : parts.map(wrapTexts);
}

const checkIfText = (part: ReactNode) => typeof part === 'string' || typeof part === 'number';

/** Neighboring texts become one, which also translates better. */
function joinTexts(children: ReactNode): ReactNode[] {
  const parts: ReactNode[] = [];
  for (const child of Children.toArray(children)) {
    const last = parts.at(-1);
    if (checkIfText(child) && checkIfText(last)) parts[parts.length - 1] = `${last}${child}`;
    else parts.push(child);
  }
  return parts;
}

function wrapTexts(part: ReactNode, index: number): ReactNode {
  if (checkIfText(part)) return <span key={`text ${index}`}>{part}</span>;
  if (!isValidElement<PropsWithChildren>(part) || part.type !== Fragment) return part;
  return <Fragment key={part.key}>{joinTexts(part.props.children).map(wrapTexts)}</Fragment>;
}
