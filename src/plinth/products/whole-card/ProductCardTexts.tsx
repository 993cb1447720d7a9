/*
 * Stacks the texts of a dish's card: name, ingredient changes, description, quantity and notices.
 * Apart from the name, each part is left out when it is empty, together with its padding. The four
 * ingredient props travel as one rest object to the ingredients list, and the two notices go on to
 * their own component.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import { ProductIngredientsList, type ProductIngredientsListProps } from '../ProductIngredientsList';
import { ProductCardNotices, type ProductCardNoticesProps } from './ProductCardNotices';

export type ProductCardTextsProps = ProductCardNoticesProps &
  Pick<
    ProductIngredientsListProps,
    'addedIngredients' | 'addedIngredientsLabel' | 'removedIngredients' | 'removedIngredientsLabel'
  > & {
    name: string;
    slug: string;
    description?: string;
    /** As it is to be shown. */
    quantity?: string;
  };

const TEXT_SIZES = ['14', '16'] as const;

/** What the dish is and what to know about it. Presses go through to the card. */
export function ProductCardTexts({
  name,
  slug,
  description,
  quantity,
  restrictionNotice,
  unavailableNotice,
  ...changes
}: ProductCardTextsProps) {
  // The smallest breakpoint sets the name by a fixed text size, the others by a step of the text
  // scale.
  const { isXS } = useResponsive().currentBreakpoint;
  // True when at least one list has an entry; undefined and empty lists both count as nothing.
  // With [] added and one removed, the lengths 0 and 1 give true. `some` returns a boolean, so the
  // `&&` below can't render a bare 0 outside a text, which React Native rejects.
  const hasChanges = [changes.addedIngredients, changes.removedIngredients].some((list) => list?.length);
  return (
    <View style={styles.texts}>
      <BodyText {...(isXS ? { sizeMatch: ['18'] } : { size: 2 })} bold testID={`${slug}-product-name`}>
        {name}
      </BodyText>
      {hasChanges || description ? (
        <View style={styles.block}>
          {hasChanges && (
            <View style={styles.changes}>
              <ProductIngredientsList {...changes} sizeMatch={TEXT_SIZES} />
            </View>
          )}
          {description ? <BodyText sizeMatch={TEXT_SIZES}>{description}</BodyText> : null}
        </View>
      ) : null}
      {quantity ? (
        <BodyText sizeMatch={TEXT_SIZES} style={styles.quantity}>
          {quantity}
        </BodyText>
      ) : null}
      <ProductCardNotices {...{ restrictionNotice, unavailableNotice }} />
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { pointerEvents: 'none' },
  block: { paddingTop: SIZES[2] },
  changes: { paddingBottom: SIZES[1] },
  quantity: { paddingTop: SIZES[1] },
});
