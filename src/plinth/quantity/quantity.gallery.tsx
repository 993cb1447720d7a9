/*
 * Shows the quantity controls in the gallery, each with enough state around it to be tried out.
 * `useOrder` stands for a slow order with a limit, and feeds both line items, which hand it a new
 * count and get the accepted one back as `quantity`. `UpsellOption` connects the parts of
 * `QuantityStepperV2` with their hook, and `SubmittingStepper` keeps what was submitted. The
 * remaining specimens have fixed props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText, TitleText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ButtonQuantityStepper, QuantityStepper } from './ButtonQuantityStepper';
import { LineItemQuantity } from './LineItemQuantity';
import { LineItemQuantityStepper } from './LineItemQuantityStepper';
import { QuantityStepperV2 } from './QuantityStepperV2';
import { useQuantityStepperV2 } from './useQuantityStepperV2';

export const title = 'Quantities';

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** An order that answers after a second, and refuses more than five of a dish. */
function useOrder() {
  const [quantity, setQuantity] = useState(2);
  // Both ways to answer are used here. A 6 resolves to false after a second and leaves the
  // quantity alone, which makes the stepper go back. A 5 resolves to undefined, and the new
  // `quantity` is what confirms it.
  const change = async (count: number) => {
    await wait(1000);
    if (count > 5) return false;
    setQuantity(count);
  };
  return { quantity, change };
}

/**
 * An offer that can be added several times. The toggle opens the stepper, the hook counts and
 * closes it after a pause, and `onChange` then adds the chosen number to what is in the bag
 * already.
 */
function UpsellOption({ size }: { size: 'xs' | 'sm' | 'md' }) {
  const [added, setAdded] = useState(0);
  const [isAdding, setIsAdding] = useState(false);
  // With `shouldResetOnTimeout` the stepper starts at 1 again after each round. The hook's
  // quantity is therefore the number to add, not the total, which is why `added` is kept
  // separately.
  const stepper = useQuantityStepperV2({
    shouldResetOnTimeout: true,
    // The toggle shows its loading state during the second of waiting, and the text changes after
    // it. Choosing 2 and later 1 gives "Ginger fizz, 3 in the bag".
    onChange: async (quantity) => {
      setIsAdding(true);
      await wait(1000);
      setIsAdding(false);
      setAdded(added + quantity);
    },
  });
  // The buttons take the toggle's own size, `xs` included. The pill and the quantity have no `xs`,
  // so `xs` and `sm` both use `sm` there, and `md` uses the roomier `lg`.
  const button = { size, palette: 'transparent' } as const;
  return (
    <View style={styles.option}>
      <BodyText sizeMatch={['16']}>Ginger fizz{added > 0 && `, ${added} in the bag`}</BodyText>
      <QuantityStepperV2.Container>
        <QuantityStepperV2.ToggleButton
          size={size}
          accessibilityLabel="Add Ginger fizz to bag"
          isLoading={isAdding}
          onPress={stepper.showStepper}
        />
        <QuantityStepperV2.FloatingContainer size={size === 'md' ? 'lg' : 'sm'} isShown={stepper.isStepperShown}>
          <QuantityStepperV2.DecreaseButton
            {...button}
            accessibilityLabel="Less Ginger fizz"
            onPress={stepper.decreaseQuantity}
          />
          <QuantityStepperV2.Quantity quantity={stepper.quantity} size={size === 'md' ? 'lg' : 'sm'} fitToContent />
          <QuantityStepperV2.IncreaseButton
            {...button}
            accessibilityLabel="More Ginger fizz"
            onPress={stepper.increaseQuantity}
          />
        </QuantityStepperV2.FloatingContainer>
      </QuantityStepperV2.Container>
    </View>
  );
}

/**
 * Feeds the submitted number back as `initialQuantity`, so the stepper opens at the last choice
 * the next time. With a fixed initial quantity it would start from that one again.
 */
function SubmittingStepper(props: { size?: 'sm' | 'md'; iconName?: 'IconPlus'; accessibilityLabel?: string }) {
  const [quantity, setQuantity] = useState(1);
  return <ButtonQuantityStepper {...props} initialQuantity={quantity} onSubmit={setQuantity} />;
}

/**
 * The stepper stands in an absolutely positioned corner and takes no room in the layout. The empty
 * `room` view keeps that height free below the text.
 */
function BagItem() {
  const { quantity, change } = useOrder();
  return (
    <View style={styles.item}>
      <TitleText sizeMatch={['24']}>Harvest bowl</TitleText>
      <BodyText size={4}>Roasted sweet potato, wild rice, shredded kale</BodyText>
      <View style={styles.room} />
      <View style={styles.corner}>
        <LineItemQuantityStepper quantity={quantity} onQuantityChange={change} />
      </View>
    </View>
  );
}

/**
 * The same order behind a badge. The stepper sits in the footer's normal flow, so this card needs
 * no spare room.
 */
function BadgedItem() {
  const { quantity, change } = useOrder();
  return (
    <View style={styles.item}>
      <TitleText sizeMatch={['24']}>Garden plate</TitleText>
      <View style={styles.footer}>
        <BodyText size={4}>$26.50</BodyText>
        <LineItemQuantity quantity={quantity} productSlug="garden-plate" onQuantityChange={change} />
      </View>
    </View>
  );
}

/**
 * Grouped by use: changing what is in the bag, adding to it, and the plain steppers. The item with
 * 120 has no `onQuantityChange`, so it shows a mere "99+" that can't be pressed. The plain
 * steppers stand on a dark ground that the gallery provides.
 */
export default function QuantityGallery() {
  return (
    <>
      <Specimens title="In the bag">
        <Specimen label="always there; the kitchen refuses more than 5">
          <BagItem />
        </Specimen>
        <Specimen label="behind a badge">
          <BadgedItem />
        </Specimen>
        <Specimen label="not to be changed">
          <LineItemQuantity quantity={120} productSlug="catering" />
        </Specimen>
      </Specimens>
      <Specimens title="To add">
        {(['md', 'sm', 'xs'] as const).map((size) => (
          <Specimen key={size} label={size}>
            <UpsellOption size={size} />
          </Specimen>
        ))}
        <Specimen label="states">
          <View style={styles.row}>
            <QuantityStepperV2.ToggleButton accessibilityLabel="Add" />
            <QuantityStepperV2.ToggleButton accessibilityLabel="Add" isLoading />
            <QuantityStepperV2.ToggleButton accessibilityLabel="Add" isDisabled />
            <QuantityStepperV2.IncreaseButton accessibilityLabel="More" size="lg" palette="kale/008" />
          </View>
        </Specimen>
      </Specimens>
      <Specimens title="Plain">
        <Specimen label="closes at 1">
          <View style={styles.dark}>
            <QuantityStepper initialQuantity={2} />
          </View>
        </Specimen>
        <Specimen label="stops at 1">
          <View style={styles.dark}>
            <QuantityStepper minQuantityReachedBehaviour="disable" />
          </View>
        </Specimen>
        <Specimen label="behind a toggle, at the end of a row">
          <View style={styles.toggles}>
            <SubmittingStepper />
            <SubmittingStepper size="sm" />
            <SubmittingStepper iconName="IconPlus" accessibilityLabel="Add" />
            <ButtonQuantityStepper onSubmit={wait} isLoading loadingAccessibilityLabel="Adding" />
          </View>
        </Specimen>
      </Specimens>
    </>
  );
}

/**
 * `room` and `corner` belong together: without the first, the stepper at the bottom would cover
 * the description. `dark` has the width, height and radius of the `md` size in `StepperPill`.
 * `toggles` leaves 130 free on the left, so that a stepper opening to that side has space.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[3] },
  item: {
    width: 340,
    maxWidth: '100%',
    gap: SIZES[1],
    padding: SIZES[4],
    borderRadius: RADIUS.large,
    backgroundColor: COLORS.WHITE,
  },
  room: { height: SIZES[12] },
  corner: { position: 'absolute', left: SIZES[4], bottom: 0 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingTop: SIZES[4] },
  option: {
    width: 340,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: SIZES[4],
    borderRadius: RADIUS.large,
    backgroundColor: COLORS.QUINOA,
  },
  dark: {
    width: 122,
    height: SIZES[12],
    borderRadius: RADIUS['3xLarge'],
    overflow: 'hidden',
    backgroundColor: COLORS.KALE,
  },
  toggles: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4], paddingLeft: 130 },
});
