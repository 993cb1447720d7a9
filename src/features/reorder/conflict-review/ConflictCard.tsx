/*
 * Draws one conflicting product of a reorder as a card, with the reason why it can't be had and a
 * notice about the guest's diet. The reason comes from the whole conflict, the notice from the
 * product's remaining fields and the guest's restrictions. Parts without data are left out of the
 * card.
 */
import { useIntl } from 'react-intl';

import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import type { ConflictFragment } from '@/domain/reorder/copying/ReorderMutations.generated';
import { ProductCardV2 } from '@/plinth/products';

import { reorderMessages } from '../reorderMessages';
import { getUnavailableText } from './getUnavailableText';

/** A dish that can't come along as it is. */
export function ConflictCard({ conflict }: { conflict: ConflictFragment }) {
  const intl = useIntl();
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'ReorderConflictReview' });
  const getDietaryNotice = useDietaryRestrictions({ isAllergensEnabled, restrictions });
  // What is named here is taken out of `properties`, so the dietary check doesn't get it. A field
  // that the check needs must stay in the rest.
  const { name, label, description, cost, calories, asset, ...properties } = conflict.product;
  const dietaryNotice = getDietaryNotice(properties);
  const unavailableText = getUnavailableText(conflict, intl);
  // `cost` is in cents: 1495 is shown as $14.95. A cost of 0 is hidden like a missing one, while 0
  // calories are shown, as that test is for null and undefined alone. Without a name the heading
  // goes, and the picture gets a general alternative text.
  return (
    <ProductCardV2.Container>
      {asset && (
        <ProductCardV2.Image source={asset.url} alt={name || intl.formatMessage(reorderMessages.productImageAlt)} />
      )}
      <ProductCardV2.LabelContainer>
        {label && <ProductCardV2.Label>{label.name}</ProductCardV2.Label>}
        {unavailableText ? <ProductCardV2.UnavailableLabel>{unavailableText}</ProductCardV2.UnavailableLabel> : null}
        {name ? <ProductCardV2.Heading>{name}</ProductCardV2.Heading> : null}
        {description ? <ProductCardV2.Description>{description}</ProductCardV2.Description> : null}
      </ProductCardV2.LabelContainer>
      <ProductCardV2.Footer>
        <ProductCardV2.ProductDetailsContainer>
          {cost ? (
            <ProductCardV2.ProductDetail palette="dark-kale">
              {intl.formatNumber(cost / 100, { style: 'currency', currency: 'USD' })}
            </ProductCardV2.ProductDetail>
          ) : null}
          {calories != null && (
            <ProductCardV2.ProductDetail>
              {intl.formatMessage(reorderMessages.caloriesText, { calories })}
            </ProductCardV2.ProductDetail>
          )}
        </ProductCardV2.ProductDetailsContainer>
        {dietaryNotice ? <ProductCardV2.AllergenNotice>{dietaryNotice}</ProductCardV2.AllergenNotice> : null}
      </ProductCardV2.Footer>
    </ProductCardV2.Container>
  );
}
