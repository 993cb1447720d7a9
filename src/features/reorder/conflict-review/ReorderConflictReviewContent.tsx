/*
 * Renders the review of a reorder that ran into conflicts: a card for each conflict, then a footer
 * with the ways to go on. The main component keeps no state of its own, so loading, blocking and
 * the presses are all handled by whoever passes the props. Each card reads the dietary preferences
 * itself and builds its texts from the conflict's product, while the past dish, if there is one,
 * supplies the calories and the ingredients for the dietary notice. The helper at the end words
 * what is missing and returns undefined when there is nothing to tell.
 */
import { type IntlShape, useIntl } from 'react-intl';
import { ScrollView, StyleSheet } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { capitalizeFirstLetter } from '@/common/text/text';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import type { ConflictFragment } from '@/domain/reorder/copying/ReorderMutations.generated';
import type { LineItemContents } from '@/domain/reorder/ReorderDetails';
import { ModalBodyText, ModalFloatingCloseBtn, ModalHeadline, ModalRow } from '@/plinth/modals';
import { ProductCardV2 } from '@/plinth/products';
import { HStack } from '@/plinth/stacks';
import { theme, useResponsive } from '@/plinth/theme';

import { StepFooter } from '../frame/StepFooter';
import { StepFrame } from '../frame/StepFrame';
import { reorderMessages } from '../reorderMessages';
import { ReorderLocationLink } from './ReorderLocationLink';

interface ReorderConflictReviewContentProps {
  /**
   * Shown by the location link only when the delivery address is empty.
   */
  restaurantName: string;
  deliveryAddressName: string;
  /**
   * The cards keep this order, and the length decides the layout. An empty list is laid out like a
   * single conflict.
   */
  conflicts: readonly ConflictFragment[];
  /** The past dish, unless the guest orders more than one. */
  lineItem?: LineItemContents;
  /** Whether the restaurant also refuses the remaining dishes. */
  isBlocked: boolean;
  /**
   * Affects the button that continues, not the one that changes the location.
   */
  isLoading: boolean;
  shouldShowClearWarning: boolean;
  /**
   * Runs for the frame's own close action as well as for the floating close button.
   */
  cancelReorder: () => void;
  /**
   * Serves the footer's button only. The location links take their handler from a hook of their
   * own.
   */
  changeLocation: () => void;
  /** Orders the available dishes. */
  finishReorder: () => void;
}

/** Shows the dishes that aren't available, and lets the guest order without them. */
export function ReorderConflictReviewContent({
  restaurantName,
  deliveryAddressName,
  conflicts,
  lineItem,
  isBlocked,
  isLoading,
  shouldShowClearWarning,
  cancelReorder,
  changeLocation,
  finishReorder,
}: ReorderConflictReviewContentProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const headline = formatMessage(reorderMessages.reorderConflictsHeadline);
  // Two or more conflicts get the large frame and, above the smallest breakpoint, two columns in a
  // body of fixed height. One conflict gets the small frame and a single column, and its body
  // keeps its natural height.
  const hasMany = conflicts.length > 1;
  // Stays in the footer even when the restaurant is blocked, because another location is then the
  // only way forward offered there.
  const changing = {
    label: formatMessage(reorderMessages.reorderChangeLocation),
    testID: 'reorder.change-locations',
    onPress: changeLocation,
  };
  // Left out of the footer when blocked, since finishing would order the remaining dishes, which
  // the restaurant refuses too.
  const continuing = {
    label: formatMessage(isXS ? reorderMessages.reorderContinueToBag : reorderMessages.reorderContinue),
    testID: 'reorder.continue-to-bag',
    isLoading,
    onPress: finishReorder,
  };

  // The smallest breakpoint has neither the location row in the body nor the floating button, so
  // there the place is told by the frame's title and closing is left to the frame. The headline's
  // level also changes with the breakpoint, from 2 to 1.
  return (
    <StepFrame
      testID="reorder-conflict-review"
      label={headline}
      title={<ReorderLocationLink {...{ restaurantName, deliveryAddressName }} isStacked style={styles.title} />}
      size={hasMany ? 'large' : 'small'}
      fitHeight
      onClose={cancelReorder}
    >
      <ScrollView style={!isXS && hasMany && styles.body} contentContainerStyle={styles.content}>
        <ModalHeadline aria-level={isXS ? 1 : 2}>{headline}</ModalHeadline>
        {!isXS && (
          <ModalRow style={styles.location}>
            <ReorderLocationLink {...{ restaurantName, deliveryAddressName }} />
          </ModalRow>
        )}
        <ModalBodyText>{formatMessage(reorderMessages.reorderConflictsNotice)}</ModalBodyText>
        <ModalRow>
          <HStack itemsPerRow={isXS || !hasMany ? 1 : 2} gap={theme.spacing[4]}>
            {conflicts.map((conflict, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the order is fixed, and the same dish may come twice.
              <ConflictCard key={`${conflict.product.id} ${index}`} conflict={conflict} lineItem={lineItem} />
            ))}
          </HStack>
        </ModalRow>
      </ScrollView>
      <StepFooter
        actions={isBlocked ? [changing] : [changing, continuing]}
        shouldShowClearWarning={shouldShowClearWarning}
      />
      {!isXS && <ModalFloatingCloseBtn palette="muted" onPress={() => cancelReorder()} />}
    </StepFrame>
  );
}

/** A card for a dish that isn't available, or that lacks ingredients. */
export function ConflictCard({ conflict, lineItem }: { conflict: ConflictFragment; lineItem?: LineItemContents }) {
  const intl = useIntl();
  const formatPrice = useFormatPrice();
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'ReorderConflictReview' });
  const getDietaryNotice = useDietaryRestrictions({ isAllergensEnabled, restrictions });
  // What remains in properties goes to the dietary notice and may supply the calories. A field
  // that is added to the names taken out here no longer reaches either of them.
  const { name, label, description, cost, asset, ...properties } = conflict.product;
  // The past dish replaces the product as a whole, not field by field. If it has null calories and
  // the product has 500, the card shows no calories. A value of 0 is shown, because the check
  // below is only for null and undefined.
  const { calories } = lineItem ?? properties;
  const dietaryNotice = getDietaryNotice(properties, lineItem?.ingredients);
  const unavailableText = getUnavailableText(conflict, intl);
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
            <ProductCardV2.ProductDetail palette="dark-kale">{formatPrice(cost)}</ProductCardV2.ProductDetail>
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

type Conflict = Pick<ConflictFragment, 'type' | 'unavailableIngredients'>;

/** Names the missing ingredients, or says that the whole dish isn't available. */
function getUnavailableText(
  { type, unavailableIngredients }: Conflict,
  { formatMessage }: Pick<IntlShape, 'formatMessage'>,
): string | undefined {
  if (type === 'NO_CONFLICT') return undefined;
  // Catches each type but the two named here, so a type that is added later reads as a dish that
  // is wholly unavailable.
  if (type !== 'INGREDIENT_UNAVAILABLE') return formatMessage(reorderMessages.productUnavailable);
  const names = unavailableIngredients?.map(({ name }) => name).join(', ');
  // A missing list gives undefined and an empty list gives an empty text, and both end in the
  // general message that names no ingredient.
  if (!names) return formatMessage(reorderMessages.someIngredientsUnavailable);
  const ingredients = capitalizeFirstLetter(names.toLowerCase());
  return formatMessage(reorderMessages.ingredientsUnavailable, { ingredients });
}

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  location: { marginBottom: theme.spacing[2] },
  body: { height: 504 },
  content: { paddingVertical: theme.spacing[6] },
});
