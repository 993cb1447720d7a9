/*
 * Builds the page for choosing ingredients by filling the slots of one layout with the grid, the
 * list of chosen ingredients, the picture and the main button. All of these parts read and change
 * the dish through the shared actor, while this component holds only what concerns navigation: the
 * open tab, the requested group and the group in view. A request to see a group comes from the
 * list or a modal and reaches the grid as `target`; the grid answers with the group it has
 * reached. Leaving with unsaved choices goes through the confirmation modal.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useSortedModifications } from '@/domain/customization/customizationContent';
import type { ModificationGroup } from '@/domain/customization/rules/modifications';
import { useConfirmExitCustomization } from '@/domain/customization/useConfirmExitCustomization';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useCustomizationHelpers } from '@/domain/customization/useCustomizationHelpers';
import { useDietaryPreferencesMachine } from '@/domain/dietary-preferences/useDietaryPreferencesMachine';
import { type DietaryProperties, useDietaryRestrictions } from '@/domain/dietary-preferences/useDietaryRestrictions';
import { useBackWithinScreen } from '@/domain/navigation/useBackWithinScreen';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { WarningChip } from '@/plinth/ingredients';
import { theme, useResponsive } from '@/plinth/theme';

import type { CustomizationViewProps } from './Customization';
import { ProductBanner } from './details/DressingProductImage';
import { CustomizationLoadingOverlay } from './frame/CustomizationFrame';
import { CUSTOMIZATIONS_TABS, CustomizationLayout } from './frame/CustomizationLayout';
import { CustomizationMainButton } from './frame/CustomizationMainButton';
import { CustomizationIngredientsGridPanel } from './grid/CustomizationIngredientsGridPanel';
import { CustomizationConfirmExitModal } from './modals/CustomizationConfirmExitModal';
import { CustomizationModals } from './modals/CustomizationModals';
import { SelectedIngredientsList } from './selection/SelectedIngredientsList';

/** The page on which the guest chooses the dish's ingredients. */
export function CustomizationCustomizeView(props: CustomizationViewProps) {
  // `shouldDisableControls` only puts the loading overlay over the layout here. The controls
  // themselves are not told of it.
  const { actor, addressId, content, shouldDisableControls, isOutOfStockModalOpen, closeOutOfStockModal } = props;
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;
  const modificationGroups = useSortedModifications(actor);
  const { endCustomization } = useCustomizationHelpers(actor);
  const { product, restaurantSlug, lineItemId, isDressingDetailsEnabled } = useCustomizationContext(
    actor,
    'product',
    'restaurantSlug',
    'lineItemId',
    'isDressingDetailsEnabled',
  );
  const exit = useConfirmExitCustomization({ actor, restaurantSlug, addressId });
  // Going back within the screen depends on the same condition as the header's button: with active
  // modifications, both lead to the confirmation first.
  useBackWithinScreen(exit.showConfirmExitModal, exit.screenBelow, exit.hasActiveModifications);
  const [activeTabId, setActiveTabId] = useState<string>(CUSTOMIZATIONS_TABS.ADD_INGREDIENTS);
  // Each request is a new object, so that the guest can jump to the same group again.
  const [target, setTarget] = useState<{ groupId: string }>();
  // Remembers the group in view and is handed to the grid as `startGroupId`. A grid that is
  // mounted again, after a change of tab or layout, can thus start where the last one was. It is
  // undefined until a group has been requested or reported.
  const [activeGroupId, setActiveGroupId] = useState<string>();

  // Sets all three states together: the tab must be open for the grid to be seen, and the group is
  // recorded at once so that the place is right even before the grid reports it.
  const showGroup = (groupId: string) => {
    setTarget({ groupId });
    setActiveGroupId(groupId);
    setActiveTabId(CUSTOMIZATIONS_TABS.ADD_INGREDIENTS);
  };
  // The grid calls this with the group it now shows. The finished request is dropped, while the
  // place is kept for the next grid.
  const keepPlace = (groupId: string) => {
    // Otherwise, the grid of a turned phone would go there once more.
    setTarget(undefined);
    setActiveGroupId(groupId);
  };
  // The section's display name goes to the telemetry, but the jump uses the id, which is what the
  // grid's groups are matched by.
  const addFromSection = ({ id, displayName }: ModificationGroup) => {
    track('customization.review-tab.add-from-section-tapped', { section: displayName });
    showGroup(id);
  };
  // Handles a press on a tab. An id other than `ADD_INGREDIENTS` is reported as the review tab, so
  // a third tab would need its own name here. Clearing the target prevents an old jump from being
  // repeated on return; `activeGroupId` stays, so the place is not lost.
  const openTab = (id: string) => {
    const name = id === CUSTOMIZATIONS_TABS.ADD_INGREDIENTS ? 'ingredients-tab' : 'review-tab';
    track(`customization.${name}.pressed`);
    setTarget(undefined);
    setActiveTabId(id);
  };

  // Matters only when `isDressingDetailsEnabled` is false. Otherwise the button says `continue`,
  // whether the dish is new or already in the bag.
  const completeVariation = lineItemId ? 'update' : 'add-to-bag';
  const hasGroups = modificationGroups.length > 0;
  // One element serves two slots: `selection` when there are no groups, and `picture` at the XS
  // breakpoint. It is undefined until there is a product, and its hooks run only where it is
  // actually rendered.
  const dishNotice = product && <DietaryNotice product={product} />;
  return (
    <>
      <CustomizationLayout
        header={{
          text: product?.name ?? '',
          restaurantSlug,
          addressId,
          onBackButtonPress: exit.hasActiveModifications ? exit.showConfirmExitModal : undefined,
        }}
        hasGroups={hasGroups}
        grid={
          <CustomizationIngredientsGridPanel
            actor={actor}
            modificationGroups={modificationGroups}
            target={target}
            startGroupId={activeGroupId}
            onActiveGroupChange={keepPlace}
          />
        }
        selection={
          hasGroups ? (
            <SelectedIngredientsList
              actor={actor}
              modificationGroups={modificationGroups}
              isReview={isXS}
              onAddMore={addFromSection}
            />
          ) : (
            dishNotice
          )
        }
        picture={
          <>
            <ProductBanner imgSrc={product?.asset?.url} imgAriaLabel={product?.name} />
            {isXS && dishNotice}
          </>
        }
        mainButton={
          <CustomizationMainButton
            actor={actor}
            variation={isDressingDetailsEnabled ? 'continue' : completeVariation}
            onPress={endCustomization}
          />
        }
        overlay={<CustomizationLoadingOverlay show={shouldDisableControls} />}
        activeTabId={activeTabId}
        openTab={openTab}
      />
      <CustomizationModals
        actor={actor}
        content={content.fields}
        isOutOfStockModalOpen={isOutOfStockModalOpen}
        closeOutOfStockModal={closeOutOfStockModal}
        onChooseGroup={showGroup}
      />
      <CustomizationConfirmExitModal
        isVisible={exit.isConfirmExitModalVisible}
        target={
          lineItemId
            ? formatMessage({ id: 'DoCHij', defaultMessage: 'bag' })
            : formatMessage({ id: 'WXblib', defaultMessage: 'menu' })
        }
        message={content.fields?.orderCustomizeConfirmExitMessage}
        confirmButtonTitle={content.fields?.orderCustomizeConfirmExitConfirmButtonTitle}
        cancelButtonTitle={content.fields?.orderCustomizeConfirmExitCancelButtonTitle}
        onConfirm={exit.confirmExit}
        onCancel={exit.cancelExit}
        onShow={exit.onExitModalShow}
      />
    </>
  );
}

/** Warns of a side or a drink. Where there are ingredients to choose, each has its own warning. */
function DietaryNotice({ product }: { product: DietaryProperties }) {
  // `useDietaryRestrictions` returns a function, which is applied to the product at once. If that
  // gives no notice, null is returned, so no empty chip with its margins takes up space.
  const { isAllergensEnabled, restrictions } = useDietaryPreferencesMachine({ referrer: 'Customization' });
  const notice = useDietaryRestrictions({ isAllergensEnabled, restrictions })(product);
  return notice ? (
    <WarningChip chipSize="large" chipStyle={styles.notice} style={styles.noticeText}>
      {notice}
    </WarningChip>
  ) : null;
}

/**
 * `flex-start` keeps the chip as wide as its text. By default, a column would stretch it to the
 * full width.
 */
const styles = StyleSheet.create({
  notice: { alignSelf: 'flex-start', marginTop: theme.spacing[3], marginHorizontal: theme.spacing[4] },
  noticeText: { textAlign: 'left' },
});
