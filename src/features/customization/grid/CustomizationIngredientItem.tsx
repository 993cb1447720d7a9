/*
 * Draws an ingredient as a card and turns presses on it into changes of the dish. The card holds
 * no quantity itself: it calls the senders and shows the new quantity when it comes back through
 * the props. Whether its stepper is open is kept outside too, in the `stepper` object, to which
 * the card sends events. Depending on the ingredient, a press toggles it, switches a half portion,
 * or adds it and opens a stepper. With portion options that stepper is a menu of portions with
 * prices, otherwise a pair of minus and plus buttons.
 */
import { memo, type ReactNode, useRef } from 'react';
import { useIntl } from 'react-intl';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { webOnlyProps } from '@/device/platform/platform';
import type { PortionOption } from '@/domain/customization/rules/upsellPricing';
import type { IngredientKind } from '@/order-api/schemaTypes.generated';
import { IngredientCardV2 } from '@/plinth/ingredients';
import { useResponsive, useUniqueNativeID } from '@/plinth/theme';

import { type CardStepper, useIsStepperOpen } from './cardStepper';

const { Container, Pressable, ImageContainer, Image, Quantity, QuantityStepper, PortionStepper, UpsellBadge } =
  IngredientCardV2;

export const ingredientMessages = {
  add: { id: 'vkiXDR', defaultMessage: 'Add {ingredient_name}' },
  remove: { id: '9e35lg', defaultMessage: 'Remove {ingredient_name}' },
  increase: {
    id: 'OoYkYm',
    defaultMessage: 'Increase quantity of {ingredient_name} (current quantity: {quantity})',
  },
  decrease: {
    id: 'QBXzDy',
    defaultMessage: 'Decrease quantity of {ingredient_name} (current quantity: {quantity})',
  },
  price: { id: '20pvqT', defaultMessage: '+ {price}' },
  unavailable: { id: 'GNn3rX', defaultMessage: 'Unavailable' },
};

/**
 * The `select` forms compare exact values: quantity 0 reads "Add", and 2 reads "Increase quantity"
 * with the current quantity. Likewise, a count of 2 reads "Double", but 4 reads "4x".
 */
const messages = {
  ...ingredientMessages,
  addPortion: {
    id: 'CGC4Z8',
    defaultMessage:
      '{quantity, select, 0 {Add {ingredient_name}} other {Increase quantity of {ingredient_name} (current quantity: {quantity})}}',
  },
  portions: {
    id: 'LOn4bV',
    defaultMessage: '{count, select, 1 {Single} 2 {Double} 3 {Triple} other {{count}x}}',
  },
  portionPrice: { id: 'y72pKY', defaultMessage: '+{price}' },
  choosePortions: { id: 'QeJKOw', defaultMessage: 'Select portion size for {ingredient}' },
  removePortions: { id: 'Ase6mr', defaultMessage: 'Remove {ingredient}' },
};

/** The functions that change the dish. Their identity doesn't change, so that no card renders again because of them. */
export interface IngredientSenders {
  /** Tells whether the ingredient is in the dish afterwards. The group may be full. */
  onIncrement: (ingredientId: string) => boolean;
  onDecrement: (ingredientId: string) => void;
  /**
   * Called for a press on a split ingredient in whatever state it is, so the receiver decides
   * whether the half is added, made whole or removed.
   */
  onToggleSplitPortion: (ingredientId: string) => void;
}

export interface Ingredient {
  id: string;
  kind: IngredientKind | null;
  name: string;
  assetUrl: string;
  isOutOfStock: boolean;
  /** The number of portions in the dish. */
  quantity: number;
  /** The customer's dietary restriction that this ingredient conflicts with. */
  notice?: string;
  /** The price of one more portion, in cents. */
  upsellPrice?: number;
  /**
   * Turns the quantity badge neutral by itself. The price badge also needs an `upsellPrice` other
   * than zero.
   */
  isUpsellPricingEnabled?: boolean;
  /** The limit for all ingredients of the group together. */
  maxPortionsForGroup: number;
  /** Whether the dish has half a portion of it, as two ingredients share the group. */
  isSplitPortion?: boolean;
  /** Whether the other half is still free. A press then makes this one whole. */
  isLoneHalf?: boolean;
}

/** Removes the portions one by one, as the dish checks each change separately. */
export function removeAllPortions({ id, quantity }: Ingredient, { onDecrement }: IngredientSenders): void {
  // Counts down from the quantity of the last render, which doesn't change while the loop runs.
  // With 3 portions, `onDecrement` is called three times; with 0, not at all.
  for (let portion = quantity; portion > 0; portion--) onDecrement(id);
}

/**
 * The card is memoized and compares props by identity, so a new `portionOptions` array or
 * `dataSet` object makes it render again even with equal contents.
 */
interface CustomizationIngredientItemProps extends Ingredient {
  /** The price for each number of portions. Without these, the ingredient has plus and minus buttons. */
  portionOptions?: readonly PortionOption[];
  dataSet?: Record<string, string>;
  stepper: CardStepper;
  senders: IngredientSenders;
}

/** A card with an ingredient that the guest can add or remove. For portions, a stepper opens on its picture. */
export const CustomizationIngredientItem = memo(function CustomizationIngredientItem({
  portionOptions = [],
  dataSet,
  stepper,
  senders,
  ...ingredient
}: CustomizationIngredientItemProps) {
  const { id, kind, name, quantity, isOutOfStock, notice, maxPortionsForGroup, isSplitPortion } = ingredient;
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const isOpen = useIsStepperOpen(stepper, id);
  // Links the pressable to the quantity stepper through `aria-controls`. The link is set only
  // while that stepper is mounted, since the id would otherwise point to nothing.
  const stepperId = useUniqueNativeID('stepper');
  // Remembers whether a key started the current press. It is a ref because a change must not
  // render the card again.
  const isKeyDown = useRef(false);

  const isActive = quantity > 0;
  // A press adds these or removes them entirely. A dressing with two portions thus loses both at
  // once.
  const isToggle = kind === 'DRESSING' || maxPortionsForGroup === 1;
  const hasStepper = !isToggle && !isSplitPortion;
  // Must match what `press` does, because the label is chosen from it. A lone half isn't removed
  // but made whole, so its label speaks of increasing.
  const isRemovedByPress = isActive && (isToggle || (isSplitPortion && !ingredient.isLoneHalf));
  const hasPortionMenu = portionOptions.length > 0;
  const { upsellPrice, isUpsellPricingEnabled } = ingredient;
  // A card that isn't in the dish shows its price. One that is shows it only beside the plus and
  // minus buttons, as the portion menu lists its own prices.
  const isPriceShown = !isActive || (isOpen && !hasPortionMenu);

  // The order of the branches matters. Split portions come first, as the group's receiver handles
  // them in full, and an open stepper closes before anything is added. The key flag is read and
  // cleared at the start, so that a later press by pointer doesn't count as one by keyboard.
  const press = () => {
    const isByKeyboard = isKeyDown.current;
    isKeyDown.current = false;
    if (isSplitPortion) senders.onToggleSplitPortion(id);
    else if (isOpen) stepper.send({ type: 'close' });
    else if (isToggle && isActive) removeAllPortions(ingredient, senders);
    else if (isToggle) senders.onIncrement(id);
    else {
      // The event is also sent when the group is full, because the notice then tells the guest why nothing happens.
      const isInDish = isActive || senders.onIncrement(id);
      // With quantity 2 the stepper opens and the dish stays as it is. With quantity 0 a portion
      // is added first, and the stepper opens only if the dish took it.
      if (isInDish) stepper.send({ type: 'open', ingredientId: id, isByKeyboard });
    }
  };

  // For cards without a stepper this is false, and spreading false adds no props.
  const pointerAndKeys = hasStepper && {
    onHoverIn: () => stepper.send({ type: 'enter', ingredientId: id }),
    onHoverOut: () => stepper.send({ type: 'leave', ingredientId: id }),
    ...webOnlyProps({
      // Sits on the container, so that Escape also works while the focus is on a button inside the
      // stepper: key events bubble up to here.
      onKeyDown: ({ key }: { key: string }) => {
        if (key === 'Escape' && isOpen) stepper.send({ type: 'close' });
      },
    }),
  };
  // Enter and the space bar are the keys that press a button. Another key clears the flag again.
  const keys = webOnlyProps({
    onKeyDown: ({ key }: { key: string }) => {
      isKeyDown.current = key === 'Enter' || key === ' ';
    },
    // Clears a flag left by a key that led to no press.
    onPointerDown: () => {
      isKeyDown.current = false;
    },
  });

  const label = isRemovedByPress ? messages.remove : messages.addPortion;
  return (
    <Container isMuted={isOutOfStock} isHoverDisabled={isOpen} dataSet={dataSet} {...pointerAndKeys}>
      <Pressable
        accessibilityLabel={formatMessage(label, { ingredient_name: name, quantity })}
        disabled={isOutOfStock}
        aria-selected={isActive}
        {...(hasStepper && {
          'aria-expanded': isOpen,
          'aria-controls': isOpen && !hasPortionMenu ? stepperId : undefined,
        })}
        isNestedElementFocused={isOpen}
        onPress={press}
        {...keys}
      />
      <ImageContainer isNestedElementFocused={isOpen}>
        <Image source={ingredient.assetUrl} alt="" />
        {hasPortionMenu && (
          <CustomizationPortionStepper show={isOpen} {...{ ingredient, portionOptions, stepper, senders }} />
        )}
        {isOpen && !hasPortionMenu && (
          <CardQuantityStepper nativeID={stepperId} {...{ ingredient, stepper, senders }} />
        )}
        {!isOpen && isActive && <Badge {...ingredient} shouldUseIcon={!hasStepper} />}
        {isUpsellPricingEnabled && upsellPrice ? (
          <UpsellBadge show={isPriceShown} variant="floating">
            {formatMessage(messages.price, { price: formatPrice(upsellPrice) })}
          </UpsellBadge>
        ) : null}
      </ImageContainer>
      <Labels name={name}>{isOutOfStock ? formatMessage(messages.unavailable) : notice}</Labels>
    </Container>
  );
});

/**
 * A split ingredient shows the half icon until it fills the group. With a limit of 2, quantity 1
 * shows the icon and quantity 2 doesn't.
 */
function Badge({
  quantity,
  isSplitPortion,
  maxPortionsForGroup,
  isUpsellPricingEnabled,
  shouldUseIcon,
}: Ingredient & { shouldUseIcon: boolean }) {
  const halfSize = useResponsive().match([15, 17]);
  const isHalf = isSplitPortion && quantity !== maxPortionsForGroup;
  return (
    <Quantity
      palette={isUpsellPricingEnabled ? 'neutral' : 'kale'}
      shouldUseIcon={shouldUseIcon}
      {...(isHalf && { iconName: 'IconFractionHalf', iconSize: halfSize })}
    >
      {quantity}
    </Quantity>
  );
}

/**
 * The second line is left out when there is no text for it. For an ingredient that is out of
 * stock, the caller passes "Unavailable" in place of the dietary notice.
 */
function Labels({ name, children }: { name: string; children: ReactNode }) {
  return (
    <IngredientCardV2.LabelContainer>
      <IngredientCardV2.Label>{name}</IngredientCardV2.Label>
      {children ? <IngredientCardV2.NoticeLabel>{children}</IngredientCardV2.NoticeLabel> : null}
    </IngredientCardV2.LabelContainer>
  );
}

interface OpenStepperProps {
  ingredient: Ingredient;
  stepper: CardStepper;
  senders: IngredientSenders;
}

function CardQuantityStepper({
  ingredient: { id, name, quantity },
  stepper,
  senders,
  nativeID,
}: OpenStepperProps & { nativeID: string }) {
  const { formatMessage } = useIntl();
  const values = { ingredient_name: name, quantity };
  // Builds a press handler that changes the dish first and then reports the touch. The result of
  // `onIncrement` is dropped, so the touch is sent even if the group is full.
  const send = (change: (ingredientId: string) => void) => () => {
    change(id);
    stepper.send({ type: 'touch' });
  };
  return (
    <QuantityStepper.Container nativeID={nativeID}>
      <QuantityStepper.StepperButton
        variation="decrease"
        accessibilityLabel={formatMessage(messages.decrease, values)}
        ariaDisabled={quantity === 0}
        onPress={send(senders.onDecrement)}
      />
      <QuantityStepper.Label quantity={quantity} />
      <QuantityStepper.StepperButton
        variation="increase"
        accessibilityLabel={formatMessage(messages.increase, values)}
        autoFocusWeb
        onPress={send(senders.onIncrement)}
      />
    </QuantityStepper.Container>
  );
}

/** A menu with the numbers of portions and their prices. */
function CustomizationPortionStepper({
  show,
  ingredient,
  portionOptions,
  stepper,
  senders,
}: OpenStepperProps & { show: boolean; portionOptions: readonly PortionOption[] }) {
  const { id, name, quantity } = ingredient;
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();

  // The portions are added one by one: the dish may have room for the second, but not for the third.
  const changeTo = (portions: number) => {
    // The direction and the number of steps come from the quantity at render time. From 1 to 3
    // portions, `onIncrement` is called twice; from 3 to 1, `onDecrement` twice; for an equal
    // number, neither.
    const change = portions > quantity ? senders.onIncrement : senders.onDecrement;
    for (let step = Math.abs(portions - quantity); step > 0; step--) change(id);
  };
  // Choosing the number that is already in the dish changes nothing and closes the menu. Another
  // number is reported as a touch instead.
  const select = (portions: number) => {
    changeTo(portions);
    stepper.send({ type: portions === quantity ? 'close' : 'touch' });
  };
  // Closes the menu in the same press, unlike the minus button of the quantity stepper, which only
  // reports a touch.
  const remove = () => {
    removeAllPortions(ingredient, senders);
    stepper.send({ type: 'close' });
  };

  // An option without extra costs gets no price label, so that the menu doesn't show a plus sign
  // with a zero price.
  return (
    <PortionStepper
      show={show}
      options={portionOptions.map(({ portions, extrasCost }) => ({
        portions,
        label: formatMessage(messages.portions, { count: portions }),
        priceLabel:
          extrasCost > 0 ? formatMessage(messages.portionPrice, { price: formatPrice(extrasCost) }) : undefined,
      }))}
      currentPortions={quantity}
      accessibilityLabel={formatMessage(messages.choosePortions, { ingredient: name })}
      removeButtonAccessibilityLabel={formatMessage(messages.removePortions, { ingredient: name })}
      onSelectPortion={select}
      onRemove={remove}
    />
  );
}
