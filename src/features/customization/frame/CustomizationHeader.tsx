import { useFocusEffect } from 'expo-router';
import { type RefObject, useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import type { HostInstance } from 'react-native';

import { handleHardwareBackButtonPress } from '@/device/handleHardwareBackButtonPress';
import { webOnlyProps } from '@/device/platform/platform';
import { useCustomizationNavigation } from '@/domain/customization/useConfirmExitCustomization';
import { focusableRegion } from '@/plinth/focus/focusableRegion';
import { focusOnElement } from '@/plinth/focus/focusOnElement';
import { CustomNavigationHeader } from '@/plinth/headers';
import { SkipLink } from '@/plinth/links/SkipLink';
import { useResponsive } from '@/plinth/theme';

import type { HeaderScroll } from './CustomizationFrame';

interface Props extends Partial<Pick<HeaderScroll, 'scrollOffsetSV'>> {
  text: string;
  restaurantSlug: string;
  addressId?: string;
  isDisabled?: boolean;
  /** Holds the button that ends the page, past all ingredients. */
  mainBar?: RefObject<HostInstance | null>;
  /** Is called instead of leaving the dish. */
  onBackButtonPress?: () => void;
}

/** The header with the back button, and a close button on phones. With `scrollOffsetSV`, it lies over the content. */
export function CustomizationHeader({
  text,
  scrollOffsetSV,
  isDisabled = false,
  mainBar,
  onBackButtonPress,
  ...store
}: Props) {
  const { formatMessage } = useIntl();
  const { match, currentBreakpoint } = useResponsive();
  const { navigateToPreviousScreen } = useCustomizationNavigation(store);
  const goBack = onBackButtonPress ?? navigateToPreviousScreen;
  // The phone's own back button must do the same as the one on the screen. Otherwise, it would drop the dish.
  const handleBack = useEffectEvent(() => {
    if (!isDisabled) goBack();
    return true;
  });
  useFocusEffect(useCallback(() => handleHardwareBackButtonPress(() => handleBack()), []));

  const heading = useRef<HostInstance>(null);
  useEffect(() => {
    // What had the focus has gone with the page before. A dialog that closes with that keeps this one out of reach until
    // all is drawn.
    queueMicrotask(() => focusOnElement(heading));
  }, []);

  return (
    <CustomNavigationHeader.Container
      palette="cream"
      buttonsReservedSpace={match(['left-and-right', 'left'])}
      scrollOffsetSV={scrollOffsetSV}
      transition={scrollOffsetSV ? 'background-and-border' : null}
    >
      <CustomNavigationHeader.Button.Left
        name="IconArrowLeft"
        accessibilityLabel={formatMessage({ id: 'jz5Sei', defaultMessage: 'Go back' })}
        disabled={isDisabled}
        onPress={goBack}
      />
      <CustomNavigationHeader.Text
        ref={heading}
        {...webOnlyProps({ tabIndex: -1 })}
        role="heading"
        aria-level={1}
        numberOfLines={1}
        textAlignment={match(['center', 'left'])}
        style={focusableRegion.style}
      >
        {text}
      </CustomNavigationHeader.Text>
      {mainBar && (
        <SkipLink target={mainBar}>
          {formatMessage({ id: 'customization.skipIngredients', defaultMessage: 'Skip the ingredients' })}
        </SkipLink>
      )}
      {currentBreakpoint.isXS && (
        <CustomNavigationHeader.Button.Right
          name="IconClose"
          accessibilityLabel={formatMessage({ id: 'XNIKat', defaultMessage: 'Close' })}
          disabled={isDisabled}
          onPress={navigateToPreviousScreen}
        />
      )}
    </CustomNavigationHeader.Container>
  );
}
