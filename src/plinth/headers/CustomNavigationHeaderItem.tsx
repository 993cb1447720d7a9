/*
 * Holds header buttons at the left or right edge of the row. The items are positioned absolutely
 * and take no room in it, so the container's reserved padding has to keep the content clear of
 * them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING } from './headerSizes';

type ItemProps = { children?: ReactNode };

/** Pins its children to one side, over the row and as high as it. */
function Template({ position, children }: ItemProps & { position?: 'left' | 'right' }) {
  return <View style={[styles.item, position === 'right' ? styles.right : styles.left]}>{children}</View>;
}

export const CustomNavigationHeaderItem = {
  Template,
  // The side comes after the spread, so that props can't change it.
  Left: (props: ItemProps) => <Template {...props} position="left" />,
  Right: (props: ItemProps) => <Template {...props} position="right" />,
};

const styles = StyleSheet.create({
  item: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
  left: { left: CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING },
  right: { right: CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING },
});
