/*
 * Draws an ingredient as a list row whose controls depend on its limits: either one button that
 * switches it on and off, or a stepper for several portions with an optional remove button. The
 * row keeps no quantity of its own. A press goes to the senders or to onRemove, and the row
 * changes once the new quantity comes back through its props.
 */
import { useIntl } from 'react-intl';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { IngredientCardV2, IngredientListItem } from '@/plinth/ingredients';

import {
  type Ingredient,
  type IngredientSenders,
  ingredientMessages as messages,
  removeAllPortions,
} from '../grid/CustomizationIngredientItem';
import { INGREDIENT_CARD_IMAGE_WIDTH } from '../ingredientPicture';

const { Container, Image, ContentContainer, Title, NoticeLabel, Button, QuantityStepper } = IngredientListItem;

interface CustomizationIngredientRowProps extends Ingredient {
  senders: IngredientSenders;
  /** Takes all portions away at once. */
  onRemove?: (ingredientId: string) => void;
}

/** A row with the same functions as an ingredient's card. */
export function CustomizationIngredientRow({ senders, onRemove, ...ingredient }: CustomizationIngredientRowProps) {
  const { id, kind, name, quantity, isOutOfStock, notice, upsellPrice, isSplitPortion } = ingredient;
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const isActive = quantity > 0;
  // A topping with a group limit of 4 gets the stepper; with a limit of 1 it gets the button, as
  // dressings and split portions do at any limit.
  const isToggle = kind === 'DRESSING' || isSplitPortion || ingredient.maxPortionsForGroup === 1;
  const values = { ingredient_name: name, quantity };

  // The split portion has to be tested first, since it is taken away by the same toggle that adds
  // it. Otherwise onRemove handles quantities above 1 in one call, and removeAllPortions covers a
  // single portion or a missing onRemove.
  const remove = () => {
    if (isSplitPortion) senders.onToggleSplitPortion(id);
    else if (quantity > 1 && onRemove) onRemove(id);
    else removeAllPortions(ingredient, senders);
  };
  const toggle = () => {
    if (isActive) remove();
    else if (isSplitPortion) senders.onToggleSplitPortion(id);
    else senders.onIncrement(id);
  };

  // A stepper row shows this button only while it has portions and the caller gave onRemove. Out
  // of stock, a row has neither button nor stepper.
  const button = !isOutOfStock && (isToggle || (isActive && onRemove)) && (
    <Button
      accessibilityLabel={formatMessage(isActive ? messages.remove : messages.add, values)}
      onPress={isToggle ? toggle : remove}
    >
      {isActive
        ? formatMessage({ id: 'EkAeRG', defaultMessage: 'Remove' })
        : formatMessage({ id: '4m8/UM', defaultMessage: 'Add' })}
    </Button>
  );
  return (
    <Container isMuted={isOutOfStock}>
      <Image url={ingredient.assetUrl} alt={name} imageWidth={INGREDIENT_CARD_IMAGE_WIDTH} isSelected={isActive} />
      <ContentContainer>
        <Title>{name}</Title>
        {notice && !isOutOfStock ? <NoticeLabel>{notice}</NoticeLabel> : null}
        {isOutOfStock && <NoticeLabel>{formatMessage(messages.unavailable)}</NoticeLabel>}
        {ingredient.isUpsellPricingEnabled && upsellPrice ? (
          <IngredientCardV2.UpsellBadge show>
            {formatMessage(messages.price, { price: formatPrice(upsellPrice) })}
          </IngredientCardV2.UpsellBadge>
        ) : null}
        {/* Beside a stepper, phones have no space for this button. Here it can move to the next line. */}
        {!isToggle && button}
      </ContentContainer>
      {isToggle && button}
      {!isOutOfStock && !isToggle && (
        <QuantityStepper
          quantity={quantity}
          onIncrease={() => senders.onIncrement(id)}
          onDecrease={() => senders.onDecrement(id)}
          increaseButtonAccessibilityLabel={formatMessage(messages.increase, values)}
          decreaseButtonAccessibilityLabel={formatMessage(messages.decrease, values)}
        />
      )}
    </Container>
  );
}
