/*
 * Draws the step in which the guest decides how the chosen dressings are served and in what
 * amounts. Dish state is read from the customization actor through context hooks, and presses go
 * back through helpers made for the same actor, so nothing here holds its own copy of the choices.
 * The main button completes the customization, while the header's back button, the add-dressing
 * button and the back handler all call startCustomization. One flag from the props disables the
 * main button, the header and the dressing controls together.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import { useCustomizationNavigation } from '@/domain/customization/useConfirmExitCustomization';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useCustomizationHelpers } from '@/domain/customization/useCustomizationHelpers';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useBackWithinScreen } from '@/domain/navigation/useBackWithinScreen';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { theme, useResponsive } from '@/plinth/theme';

import type { CustomizationViewProps } from '../Customization';
import {
  CustomizationDetailsAddDressing,
  CustomizationDetailsContainer,
  CustomizationDetailsDressingMode,
  CustomizationDetailsDressingPortionV2,
  CustomizationDetailsDressingsTitle,
  CustomizationDetailsDressingWeightV2,
} from '../dressing/dressingControls';
import {
  CustomizationAside,
  CustomizationBottomBar,
  CustomizationContainer,
  CustomizationFloatingBar,
  CustomizationScrollView,
  useHeaderScroll,
} from '../frame/CustomizationFrame';
import { CustomizationHeader } from '../frame/CustomizationHeader';
import { CustomizationMainButton } from '../frame/CustomizationMainButton';
import { CustomizationModals } from '../modals/CustomizationModals';
import { DressingProductImage } from './DressingProductImage';

/** The page on which the guest chooses the dressings, before the dish goes into the bag. */
export function CustomizationDetailsView(props: CustomizationViewProps) {
  const { actor, addressId, content, shouldDisableControls, isOutOfStockModalOpen, closeOutOfStockModal } = props;
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  // Ties the header to the scrolling: the handler goes to the scroll view and the offset to the
  // header. The header must stay the scroll view's first child, because stickyHeaderIndices names
  // index 0; a child put before it would stick in its place.
  const { scrollOffsetSV, onScroll } = useHeaderScroll();
  const hasCalculator = useFeatureFlag('DEZO-4323-order-macronutrients-enabled');
  const { startCustomization, completeCustomization } = useCustomizationHelpers(actor);
  const { product, restaurantSlug, lineItemId } = useCustomizationContext(
    actor,
    'product',
    'restaurantSlug',
    'lineItemId',
  );
  const { screenBelow } = useCustomizationNavigation({ restaurantSlug, addressId });
  // While the controls are disabled, the callback yields false and the guest stays on this step.
  // Otherwise it makes the same move as the header's back button.
  useBackWithinScreen(() => !shouldDisableControls && startCustomization(), screenBelow);
  // This check has to stay below the hooks, because React needs the same hooks in the same order
  // on each render. Without a product the page stays empty.
  if (!product) return null;

  // One element serves two possible places, and isButtonBeside picks exactly one of them, so there
  // is a single main button on the page. A lineItemId means that the dish is already in the cart,
  // hence the update variation; without it the dish is added to the bag.
  const mainButton = (
    <>
      <CustomizationMainButton
        actor={actor}
        variation={lineItemId ? 'update' : 'add-to-bag'}
        disabled={shouldDisableControls}
        onPress={completeCustomization}
      />
      <DoublePressGuard />
    </>
  );
  // With the flag on and a wider screen, the button sits below the picture. On the smallest
  // breakpoint that pane isn't rendered at all, so the button has to float over the scroll view
  // even with the flag on. With the flag off it floats at each width.
  const isButtonBeside = hasCalculator && !isXS;
  return (
    <CustomizationContainer>
      <CustomizationAside>
        <CustomizationScrollView onScroll={onScroll} stickyHeaderIndices={[0]}>
          <CustomizationHeader
            text={formatMessage({ id: '3XE3xr', defaultMessage: 'Dressing details' })}
            scrollOffsetSV={scrollOffsetSV}
            restaurantSlug={restaurantSlug}
            addressId={addressId}
            isDisabled={shouldDisableControls}
            onBackButtonPress={startCustomization}
          />
          {product.isModifiable && (
            <DressingControls actor={actor} content={content} isDisabled={shouldDisableControls} />
          )}
        </CustomizationScrollView>
        {!isButtonBeside && <CustomizationFloatingBar>{mainButton}</CustomizationFloatingBar>}
      </CustomizationAside>
      {!isXS && (
        <View style={styles.pane}>
          <DressingProductImage product={product} content={content} />
          {isButtonBeside && <CustomizationBottomBar>{mainButton}</CustomizationBottomBar>}
        </View>
      )}
      <CustomizationModals
        actor={actor}
        content={content.fields}
        isOutOfStockModalOpen={isOutOfStockModalOpen}
        closeOutOfStockModal={closeOutOfStockModal}
      />
    </CustomizationContainer>
  );
}

interface DressingControlsProps extends Pick<CustomizationViewProps, 'content'> {
  actor: CustomizationActor;
  isDisabled: boolean;
}

/**
 * Chooses the control for each dressing: weights if the dressings are mixed in and this one is
 * mixable, otherwise portions. A dressing that can't be mixed thus keeps its portions even in
 * mixed-in mode. A dressing without a weight shows as MEDIUM, which is only displayed and not
 * written back to the actor.
 */
function DressingControls({ actor, content: { fields }, isDisabled }: DressingControlsProps) {
  const { track } = useTelemetry();
  const dish = useCustomizationContext(
    actor,
    'restaurant',
    'isDelivery',
    'isDressingMixedIn',
    'canMixDressings',
    'hasNoSelectedDressing',
    'dressingsDetails',
    'maxDressingsPortionsNumber',
    'activeDressingsPortionsNumber',
  );
  // The limit is shared by all dressings of the dish. With a limit of 3 and 2 active portions,
  // each portion control is told that 1 remains, and adds its own selected portions to that when
  // it decides what to offer.
  const { maxDressingsPortionsNumber: maxPortions, hasNoSelectedDressing } = dish;
  const helpers = useCustomizationHelpers(actor);
  const dressingMode = dish.isDressingMixedIn ? 'mixedIn' : 'onTheSide';
  // The content's fields may be absent, and then both texts are undefined. They are the same for
  // each dressing, so they are gathered once and spread into either kind of control.
  const restrictionTexts = {
    restrictionModalTitle: fields?.restrictionModalTitle,
    restrictionModalButtonTitle: fields?.restrictionModalButtonTitle,
  };

  return (
    <CustomizationDetailsContainer>
      <CustomizationDetailsDressingMode
        dressingMode={dressingMode}
        maxDressingsPortions={maxPortions}
        hasNoSelectedDressing={hasNoSelectedDressing}
        isDressingModeChangeNotAllowed={!dish.canMixDressings}
        isDelivery={dish.isDelivery}
        isOutpost={dish.restaurant?.isOutpost ?? false}
        isDisabled={isDisabled}
        setDressingModeToOnTheSide={() => {
          // The mode changes first and the tap is reported after it, so a helper that throws
          // leaves no event behind.
          helpers.setDressingModeToOnTheSide();
          track('customization.dressing.on-the-side.tapped');
        }}
        setDressingModeToMixedIn={() => {
          helpers.setDressingModeToMixedIn();
          track('customization.dressing.mixed-in.tapped');
        }}
      />
      <View style={styles.title}>
        <CustomizationDetailsDressingsTitle
          dressingMode={dressingMode}
          hasNoSelectedDressing={hasNoSelectedDressing}
          maxDressingsPortions={maxPortions}
        />
        {hasNoSelectedDressing && (
          <CustomizationDetailsAddDressing disabled={isDisabled} onPress={helpers.startCustomization} />
        )}
      </View>
      {dish.dressingsDetails.map(({ modification: { ingredient }, portionsNumber, weight }) =>
        dish.isDressingMixedIn && ingredient.isMixable ? (
          <CustomizationDetailsDressingWeightV2
            key={ingredient.id}
            {...restrictionTexts}
            ingredient={ingredient}
            selectedWeight={weight ?? 'MEDIUM'}
            isDisabled={isDisabled}
            setDressingWeight={helpers.changeDressingWeight}
          />
        ) : (
          <CustomizationDetailsDressingPortionV2
            key={ingredient.id}
            {...restrictionTexts}
            ingredient={ingredient}
            selectedPortion={portionsNumber}
            maxPortions={maxPortions}
            remainingPortions={maxPortions - dish.activeDressingsPortionsNumber}
            isDisabled={isDisabled}
            setDressingPortion={helpers.changeDressingPortions}
          />
        ),
      )}
    </CustomizationDetailsContainer>
  );
}

const styles = StyleSheet.create({
  pane: { flex: 1 },
  title: { gap: theme.spacing[4], marginTop: theme.spacing[4] },
});
