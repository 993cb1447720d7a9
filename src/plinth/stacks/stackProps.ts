import { Children, Fragment, isValidElement, type Key, type ReactNode } from 'react';
import type { ViewProps } from 'react-native';

import { BREAKPOINTS, getBreakpointPosition, matchBreakpoint } from '../theme/breakpoints';
import { useWindowReading } from '../theme/useWindowReading';

type StackItem = { key: Key; child: ReactNode };

type Grouping = { children?: ReactNode };

/** Every visible child once, whether it stands alone, in a list or in a fragment: empty ones take no room. */
export function getItems(children: ReactNode, keyPrefix = ''): StackItem[] {
  return Children.toArray(children).flatMap((child, index) => {
    const key = `${keyPrefix}${(isValidElement(child) && child.key) || index}`;
    const isGrouping = isValidElement<Grouping>(child) && child.type === Fragment;
    return isGrouping ? getItems(child.props.children, key) : [{ key, child }];
  });
}

/** A stack is a list, unless its caller makes it something else, such as a group of radio buttons. */
export function getListRoles({ role, accessibilityRole }: ViewProps): { list?: 'list'; item?: 'listitem' } {
  return role || accessibilityRole ? {} : { list: 'list', item: 'listitem' };
}

/** The gap that is asked for, or else the gutter of the current breakpoint. */
export function useGap(gap: number | undefined): number {
  return useWindowReading(() => gap ?? matchBreakpoint(getBreakpointPosition(), BREAKPOINTS).GUTTER);
}
