import { Children, Fragment, isValidElement, type Key, type ReactNode } from 'react';
import type { ViewProps } from 'react-native';

import { BREAKPOINTS, getBreakpointPosition, matchBreakpoint } from '../theme/breakpoints';
import { useWindowReading } from '../theme/useWindowReading';

type StackItem = { key: Key; child: ReactNode };

type Grouping = { children?: ReactNode };

/** Lists all visible children, from arrays and fragments, too. Empty ones are left out, so that they take no space. */
export function getItems(children: ReactNode, keyPrefix = ''): StackItem[] {
  return Children.toArray(children).flatMap((child, index) => {
    const key = `${keyPrefix}${(isValidElement(child) && child.key) || index}`;
    const isGrouping = isValidElement<Grouping>(child) && child.type === Fragment;
    return isGrouping ? getItems(child.props.children, key) : [{ key, child }];
  });
}

/** A stack is a list for screen readers, unless its caller gives it another role, such as a group of radio buttons. */
export function getListRoles({ role, accessibilityRole }: ViewProps): { list?: 'list'; item?: 'listitem' } {
  return role || accessibilityRole ? {} : { list: 'list', item: 'listitem' };
}

/** The gap that is asked for, or else the gutter of the current breakpoint. */
export function useGap(gap: number | undefined): number {
  return useWindowReading(() => gap ?? matchBreakpoint(getBreakpointPosition(), BREAKPOINTS).GUTTER);
}
