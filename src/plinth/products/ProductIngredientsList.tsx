/*
 * Shows a guest's changes to a dish as up to two pieces of text, first what was added, then what
 * was removed. A side whose text comes back empty renders nothing.
 */
import { BodyText, type BodyTextProps } from '../text/texts';
import { getIngredientsLines, type IngredientChanges } from './productTexts';

export type ProductIngredientsListProps = IngredientChanges &
  Pick<BodyTextProps, 'sizeMatch'> & {
    addedIngredientsListTestID?: string;
    removedIngredientsListTestID?: string;
  };

export function ProductIngredientsList({
  sizeMatch,
  addedIngredientsListTestID,
  removedIngredientsListTestID,
  ...changes
}: ProductIngredientsListProps) {
  // All props besides the size and the test IDs travel on in `changes`, labels included.
  const { added, removed } = getIngredientsLines(changes);
  return (
    <>
      {added ? (
        <BodyText sizeMatch={sizeMatch} testID={addedIngredientsListTestID}>
          {added}
        </BodyText>
      ) : null}
      {removed ? (
        <BodyText sizeMatch={sizeMatch} testID={removedIngredientsListTestID}>
          {removed}
        </BodyText>
      ) : null}
    </>
  );
}
