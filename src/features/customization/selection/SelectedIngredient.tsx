/*
 * Shows a selected ingredient as a chip that opens a floating stepper for its quantity. The parent
 * owns the quantity and the id of the active ingredient, so a press only reports the id through
 * callbacks and the chip changes when new props arrive. Only the hover state and the stepper's
 * position are kept here. An ingredient with a restriction notice also gets an alert icon, which
 * explains itself in a tooltip or, on the smallest screens, in a dialog.
 */
import { memo, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Icon, IconLink } from '@/plinth/icons';
import { Image } from '@/plinth/images';
import { ActiveIngredient, useActiveIngredientFloatingStepper } from '@/plinth/ingredients';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { WithTooltip } from '@/plinth/tooltips';
import { Modal } from '@/ui/modal/Modal';

import { getIngredientPicture } from '../ingredientPicture';
import { CustomizationModalContentContainer, ModalButton, ModalButtons } from '../modals/modalParts';

interface Props {
  ingredientId: string;
  ingredientName: string;
  /**
   * Without a URL the chip has no picture, not even a replacement.
   */
  pictureUrl?: string | null;
  quantity: number;
  /**
   * A split portion hides the number on the chip. The stepper still shows `quantity`.
   */
  isSplitPortion: boolean;
  isHalfPortion: boolean;
  /** Whether its stepper is open. */
  isActive: boolean;
  /** Whether it has no stepper. The guest can still remove it. */
  isDisabled: boolean;
  /** Tells the customer that the ingredient conflicts with a dietary restriction. */
  restrictionNotice?: string;
  /** The names of these restrictions. */
  dietaryRestrictions: string;
  /**
   * An id opens that ingredient's stepper; `undefined` closes the open one.
   */
  setActiveId: (ingredientId?: string) => void;
  onIncreaseQuantity: (ingredientId: string) => void;
  /**
   * Also called at a quantity of 1, where the minus button is labelled as removal. The callback,
   * not the chip, has to deal with the last portion.
   */
  onDecreaseQuantity: (ingredientId: string) => void;
  /**
   * Called by the chip's own remove button, which gets no `disabled` prop and so works without a
   * stepper.
   */
  onRemove: (ingredientId: string) => void;
}

/** An ingredient of the dish, with its portions and a button to remove it. */
export const CustomizationSelectedIngredientV2 = memo(function CustomizationSelectedIngredientV2({
  ingredientId,
  ingredientName: ingredient,
  pictureUrl,
  quantity,
  isSplitPortion,
  isHalfPortion,
  isActive,
  isDisabled,
  restrictionNotice,
  dietaryRestrictions,
  setActiveId,
  onIncreaseQuantity,
  onDecreaseQuantity,
  onRemove,
}: Props) {
  const { formatMessage } = useIntl();
  const [isHovered, setIsHovered] = useState(false);
  // The ref belongs on the container around chip and remove button. The hook measures that element
  // to place the stepper and to decide whether it opens above.
  const { triggerRef, triggerCoordinates, updateStepperTriggerCoordinates } = useActiveIngredientFloatingStepper();
  // Shared by the pressable, its text and the remove button, so they change their look together. A
  // disabled chip doesn't react to hovering, since pressing it opens nothing.
  const look = { active: isActive, hovered: isHovered && !isDisabled };
  const { QuantityStepper } = ActiveIngredient;
  // Either the translated word or `false`, which React doesn't render and `filter(Boolean)` drops
  // from the label.
  const half = isHalfPortion && formatMessage({ id: 'MYwbw1', defaultMessage: 'Half' });
  // A quantity of 3 gives "3", while 1 gives `false`, because a single portion needs no number. A
  // split portion with quantity 2 gives `false` as well. The visible text and the accessible label
  // both use this value, so they can't drift apart.
  const count = quantity > 1 && !isSplitPortion && String(quantity);
  // Used twice: for the remove button, and for the minus button when one portion is left.
  const remove = formatMessage({ id: 'U/2Z91', defaultMessage: 'Remove {ingredient}' }, { ingredient });

  // The position is updated before the parent is told, so the stepper opens where the chip is now,
  // for example after scrolling.
  const open = () => {
    updateStepperTriggerCoordinates();
    setActiveId(ingredientId);
  };
  // The overlay calls this only while this chip is active. `setActiveId(undefined)` names no
  // ingredient, so a call from an inactive chip could close the stepper of another one.
  const close = () => {
    setActiveId(undefined);
    // The open stepper covers the chip, so the chip gets no event when the pointer leaves it.
    setIsHovered(false);
  };

  return (
    <ActiveIngredient.Container>
      <ActiveIngredient.PressableContainer
        ref={triggerRef}
        onPointerEnter={() => setIsHovered(true)}
        onPointerLeave={() => setIsHovered(false)}
      >
        <ActiveIngredient.Pressable
          {...look}
          disabled={isDisabled}
          accessibilityLabel={formatMessage(
            { id: 'Q1SU/z', defaultMessage: 'Open quantity stepper for {ingredient}' },
            // The name contains the chip's visible text, because voice control uses that.
            { ingredient: [count, half, ingredient].filter(Boolean).join(' ') },
          )}
          onPress={open}
        >
          {pictureUrl ? <Image source={getIngredientPicture(pictureUrl)} alt="" style={styles.picture} /> : null}
          <ActiveIngredient.Text {...look}>
            {count && `${count} `}
            {half && (
              <ActiveIngredient.Text {...look} bold>
                {half}{' '}
              </ActiveIngredient.Text>
            )}
            {ingredient}
          </ActiveIngredient.Text>
        </ActiveIngredient.Pressable>
        <ActiveIngredient.RemoveButton {...look} accessibilityLabel={remove} onPress={() => onRemove(ingredientId)} />
        <QuantityStepper.Overlay
          isVisible={isActive}
          stepperPositionX={triggerCoordinates.x}
          stepperPositionY={triggerCoordinates.y}
          dismiss={() => isActive && close()}
          accessibilityLabel={formatMessage({ id: 'nWsqni', defaultMessage: 'Close quantity stepper' })}
        >
          <QuantityStepper.Container isVisible={isActive} isAbove={triggerCoordinates.isAbove}>
            <QuantityStepper.Button
              name="IconMinus2"
              accessibilityLabel={
                quantity === 1
                  ? remove
                  : formatMessage(
                      {
                        id: 'VLGO40',
                        defaultMessage: 'Decrease quantity of {ingredient} (current quantity: {quantity})',
                      },
                      { ingredient, quantity },
                    )
              }
              onPress={() => onDecreaseQuantity(ingredientId)}
            />
            <QuantityStepper.Text>{quantity}</QuantityStepper.Text>
            <QuantityStepper.Button
              name="IconPlus2"
              autoFocusWeb
              accessibilityLabel={formatMessage(
                { id: '32qYLm', defaultMessage: 'Increase quantity of {ingredient} (current quantity: {quantity})' },
                { ingredient, quantity },
              )}
              onPress={() => onIncreaseQuantity(ingredientId)}
            />
          </QuantityStepper.Container>
        </QuantityStepper.Overlay>
      </ActiveIngredient.PressableContainer>
      {restrictionNotice && (
        <DietaryRestrictionsInfo restrictionNotice={restrictionNotice} dietaryRestrictions={dietaryRestrictions} />
      )}
    </ActiveIngredient.Container>
  );
});

/** Explains the icon: in a tooltip beside it, on phones in a dialog. */
function DietaryRestrictionsInfo({
  restrictionNotice,
  dietaryRestrictions: restriction,
}: Required<Pick<Props, 'restrictionNotice' | 'dietaryRestrictions'>>) {
  // The tooltip shows the full notice. The dialog builds its own sentence from the restrictions'
  // names: "nuts" gives "Please note — this ingredient contains nuts."
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const [isOpen, setIsOpen] = useState(false);
  const label = formatMessage({ id: 'xrGX1J', defaultMessage: 'Open dietary restriction info' });
  // `as const` keeps the icon's name a literal type, so the same object fits both icon components.
  const icon = { name: 'IconAlert', color: theme.colors.CAUTION } as const;

  // Here the label goes to `WithTooltip`, which handles the press, so a plain icon is enough. The
  // branch below needs an `IconLink`, because the icon itself is pressed. `isOpen` has no effect
  // in this branch.
  if (!isXS) {
    return (
      <WithTooltip text={restrictionNotice} placement="left" triggerMode="press" toggleAccessibilityLabel={label}>
        <Icon {...icon} width={16} height={16} />
      </WithTooltip>
    );
  }
  return (
    <>
      <IconLink {...icon} iconSize={16} accessibilityLabel={label} onPress={() => setIsOpen(true)} />
      <Modal
        visible={isOpen}
        accessibilityLabel={formatMessage({ id: 'Y8alg1', defaultMessage: 'Dietary restrictions info' })}
      >
        <CustomizationModalContentContainer>
          <BodyText sizeMatch={['18']}>
            {formatMessage(
              { id: 'qItagH', defaultMessage: 'Please note — this ingredient contains {restriction}.' },
              { restriction },
            )}
          </BodyText>
        </CustomizationModalContentContainer>
        <ModalButtons>
          <ModalButton palette="primaryOutline" onPress={() => setIsOpen(false)}>
            {formatMessage({ id: 'gXAcmk', defaultMessage: 'Got it' })}
          </ModalButton>
        </ModalButtons>
      </Modal>
    </>
  );
}

/**
 * The radius is half of it, 18, which makes the square picture a circle. Changing the size here
 * keeps it round.
 */
const PICTURE_SIZE = 36;

const styles = StyleSheet.create({
  picture: {
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
    backgroundColor: theme.colors.LIGHT,
  },
});
