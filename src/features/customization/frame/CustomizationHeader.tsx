import { useFocusEffect } from 'expo-router';
import { useCallback, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { handleHardwareBackButtonPress } from '@/device/handleHardwareBackButtonPress';
import { useCustomizationNavigation } from '@/domain/customization/useConfirmExitCustomization';
import { CustomNavigationHeader } from '@/plinth/headers';
import { useResponsive } from '@/plinth/theme';

import type { HeaderScroll } from './CustomizationFrame';

interface Props extends Partial<Pick<HeaderScroll, 'scrollOffsetSV'>> {
  text: string;
  restaurantSlug: string;
  addressId?: string;
  isDisabled?: boolean;
  /** In place of leaving the dish. */
  onBackButtonPress?: () => void;
}

/** Leads back, and on phones out of the dish at once. On a line of its own when the content scrolls beneath it. */
export function CustomizationHeader({ text, scrollOffsetSV, isDisabled = false, onBackButtonPress, ...store }: Props) {
  const { formatMessage } = useIntl();
  const { match, currentBreakpoint } = useResponsive();
  const { navigateToPreviousScreen } = useCustomizationNavigation(store);
  const goBack = onBackButtonPress ?? navigateToPreviousScreen;
  // The phone's own back button must not drop a dish that the one on the screen would keep.
  const handleBack = useEffectEvent(() => {
    if (!isDisabled) goBack();
    return true;
  });
  useFocusEffect(useCallback(() => handleHardwareBackButtonPress(() => handleBack()), []));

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
        role="heading"
        aria-level={1}
        numberOfLines={1}
        textAlignment={match(['center', 'left'])}
      >
        {text}
      </CustomNavigationHeader.Text>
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
