/*
 * Puts a back and a close button into the screen's header on the XS breakpoint and removes them
 * while isLoading is true. A layout effect writes them to the screen's own options, and a second
 * effect uses the same flag to turn off the parent navigator's gesture and to hold the hardware
 * back button. When loading ends, both effects run again and open these ways out.
 */
import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';

import { useDismissModals } from '@/domain/navigation/useDismissModals';
import { useNavigateBack } from '@/domain/navigation/useNavigateBack';
import { useResponsive } from '@/plinth/theme';
import { useHeaderLeft } from '@/ui/headers/useHeaderLeft';
import { useHeaderRight } from '@/ui/headers/useHeaderRight';

import { handleHardwareBackButtonPress } from './handleHardwareBackButtonPress';
import { joinOrSignScreenHeaderButtonsMessages as messages } from './joinOrSignScreenHeaderButtonsMessages';

const renderNothing = () => null;

/** Lets a guest leave the sign-in, except while it is being completed: then no way out of the screen is open. */
export function useJoinOrSignScreenHeaderButtons({ isLoading }: { isLoading: boolean }): void {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const router = useRouter();
  const navigateBack = useNavigateBack();
  const dismissModals = useDismissModals();
  const { isXS } = useResponsive().currentBreakpoint;

  // With nothing beneath the screen to dismiss, for example when it was opened directly, closing
  // goes to the start page instead.
  const close = () => {
    if (router.canDismiss()) dismissModals();
    else router.navigate('/');
  };
  const headerLeft = useHeaderLeft({
    items: [
      {
        key: 'join-or-sign-in-screen-header-back-btn',
        icon: 'IconArrowLeft',
        accessibilityLabel: formatMessage(messages.back),
        onPress: navigateBack,
      },
    ],
  });
  const headerRight = useHeaderRight({
    items: [
      {
        key: 'join-or-sign-in-screen-header-close-btn',
        icon: 'IconClose',
        accessibilityLabel: formatMessage(messages.close),
        onPress: close,
      },
    ],
  });

  const hasButtons = isXS && !isLoading;
  // The left side needs a component that renders nothing, since without one the navigator may draw
  // its own back button there.
  useLayoutEffect(() => {
    navigation.setOptions({
      // An empty text would be a heading without a name.
      headerTitle: renderNothing,
      headerLeft: hasButtons ? headerLeft : renderNothing,
      headerRight: hasButtons ? headerRight : undefined,
    });
  }, [navigation, hasButtons, headerLeft, headerRight]);

  useEffect(() => {
    navigation.getParent()?.setOptions({ gestureEnabled: !isLoading });
    // Returning true marks the press as handled, so the default back action doesn't run. The
    // result is handed to React as the effect's cleanup.
    if (isLoading) return handleHardwareBackButtonPress(() => true);
  }, [navigation, isLoading]);
}
