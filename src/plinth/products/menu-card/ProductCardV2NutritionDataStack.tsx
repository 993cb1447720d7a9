/*
 * Lays nutrition values out in wrapping rows and, if asked, forces a new row after a number of
 * items.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getItems } from '../../stacks/getItems';
import { SIZES } from '../../theme/sizes';

export type ProductCardV2NutritionDataStackProps = {
  children?: ReactNode;
  /** How many items stand in a line at most. The last item never stands alone for it. */
  lineBreakAfter?: number;
  testID?: string;
};

export function ProductCardV2NutritionDataStack({
  children,
  lineBreakAfter,
  testID,
}: ProductCardV2NutritionDataStackProps) {
  const items = getItems(children);
  // With 5 items and a break after 2, index 2 starts a line but index 4, the last, doesn't, which
  // gives lines of 2 and 3. The last line can thus hold one item more than lineBreakAfter.
  const startsLine = (index: number) =>
    lineBreakAfter !== undefined && index > 0 && index < items.length - 1 && index % lineBreakAfter === 0;
  return (
    <View role="list" testID={testID} style={styles.list}>
      {items.map(({ key, child }, index) => (
        <Fragment key={key}>
          {startsLine(index) && <View style={styles.lineBreak} />}
          {child}
        </Fragment>
      ))}
    </View>
  );
}

/**
 * A lineBreak is as wide as the list, so it takes up a row without height and pushes the next item
 * to a new one.
 */
const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SIZES[1], columnGap: SIZES[4], marginTop: SIZES[4] },
  lineBreak: { width: '100%' },
});
