import { useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useState } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getMenuHref } from '@/domain/navigation/addresses';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import type { CustomizationActor } from './machine/customizationMachine';
import { useCustomizationValue } from './useCustomizationContext';

interface DishStore {
  restaurantSlug: string;
  addressId?: string;
}

/** The screen that belongs below a dish, and a function that leaves the dish: back or, after a link, to that screen. */
export function useCustomizationNavigation({ restaurantSlug, addressId }: DishStore) {
  const { lineItemId } = useLocalSearchParams<{ lineItemId?: string }>();
  const menu = getMenuHref(addressId ? { addressId } : { restaurantSlug }) ?? '/';
  const screenBelow = lineItemId ? '/bag' : menu;
  return { screenBelow, navigateToPreviousScreen: useNavigateBack(screenBelow) };
}

/** Asks a guest who has changed a dish for confirmation before they leave it. */
export function useConfirmExitCustomization({ actor, ...store }: DishStore & { actor: CustomizationActor }) {
  const navigation = useNavigation();
  const { track } = useTelemetry();
  const { screenBelow, navigateToPreviousScreen } = useCustomizationNavigation(store);
  const isGestureGuarded = useFeatureFlag('DEZO-4275-order-cancel-confirmation-modal-enabled');
  const hasActiveModifications = useCustomizationValue(actor, (dish) => dish.hasActiveModifications);
  const [isConfirmExitModalVisible, setIsConfirmExitModalVisible] = useState(false);

  useEffect(() => {
    if (!isGestureGuarded || !hasActiveModifications) return;
    const parent = navigation.getParent();
    parent?.setOptions({ gestureEnabled: false });
    // The swipe must work again on the screens that follow.
    return () => parent?.setOptions({ gestureEnabled: true });
  }, [navigation, isGestureGuarded, hasActiveModifications]);

  return {
    screenBelow,
    hasActiveModifications,
    isConfirmExitModalVisible,
    showConfirmExitModal: () => setIsConfirmExitModalVisible(true),
    onExitModalShow: () => track('customization.exit-modal.shown'),
    cancelExit() {
      track('customization.exit-modal.stay-on-page-tapped');
      setIsConfirmExitModalVisible(false);
    },
    confirmExit() {
      track('customization.exit-modal.leave-page-tapped');
      setIsConfirmExitModalVisible(false);
      navigateToPreviousScreen();
    },
  };
}
