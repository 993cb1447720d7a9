import { Children, Fragment, isValidElement, type Key, type ReactNode } from 'react';

export type StackItem = { key: Key; child: ReactNode };

type Grouping = { children?: ReactNode };

/** Every visible child once, whether it stands alone, in a list or in a fragment: empty ones take no room. */
export function getItems(children: ReactNode, keyPrefix = ''): StackItem[] {
  return Children.toArray(children).flatMap((child, index) => {
    const key = `${keyPrefix}${(isValidElement(child) && child.key) || index}`;
    const isGrouping = isValidElement<Grouping>(child) && child.type === Fragment;
    return isGrouping ? getItems(child.props.children, key) : [{ key, child }];
  });
}
