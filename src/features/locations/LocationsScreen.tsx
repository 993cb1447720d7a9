import { useIsFocused } from 'expo-router';
import { type ComponentProps, lazy, Suspense } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import {
  useLocationPermissionPrimer,
  usePushNotificationPermissionPrimer,
} from '@/domain/permissions/permissionPrimers';
import { useReorderState } from '@/domain/reorder/useReorderState';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { loadPermissionsPrimer } from '@/features/permissions/loadPermissionsPrimer';
import { locationMessages, pushMessages } from '@/features/permissions/messages';
import { Modal } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { Main, PageWrapperSafeAreaView } from '@/ui/page/PageWrapper';

import { LocationSearch } from './LocationSearch';

const beforePush = { variants: ['B'] };

const beforeLocation = { variants: ['B', 'C'] };

/** The screen on which the customer chooses a place to order from. */
export function LocationsScreen() {
  const variant = useFeatureFlag('DEZO-5256-geofencing-primer-variant');
  useTrackEffect('location.view', { variant });
  const { isXS } = useResponsive().currentBreakpoint;
  const pushPrimer = usePushNotificationPermissionPrimer(beforePush);
  const locationPrimer = useLocationPermissionPrimer(beforeLocation);
  const { reordering, restaurantSlug, deliveryOrderDetail } = useReorderState();

  if (pushPrimer.isLoading || locationPrimer.isLoading) {
    return <LoadingAnimation withNavbarOffset backgroundColor={theme.colors.APP_BACKGROUND} />;
  }
  if (pushPrimer.isPrimerActive || locationPrimer.isPrimerActive) {
    return <LocationsPrimer pushPrimer={pushPrimer} locationPrimer={locationPrimer} />;
  }
  const interactedLocation = reordering && {
    interactedLocationRestaurantSlug: restaurantSlug,
    interactedLocationDeliveryAddressId: deliveryOrderDetail?.addressId ?? undefined,
  };
  const { isDenied, isSkipped, isAlreadyShown } = locationPrimer;
  return (
    <PageWrapperSafeAreaView>
      <Main style={styles.page}>
        <LocationSearch
          {...interactedLocation}
          {...(isXS && { shouldRequestLocationPermission: !isDenied && !isSkipped && !isAlreadyShown })}
        />
      </Main>
    </PageWrapperSafeAreaView>
  );
}

const PermissionsPrimer = lazy(async () => ({ default: (await loadPermissionsPrimer()).PermissionsPrimer }));

/** Covers the app, its bars included, until the guest has decided. */
function LocationsPrimer(props: ComponentProps<typeof PermissionsPrimer>) {
  const { formatMessage } = useIntl();
  const { title } = props.pushPrimer.isPrimerActive ? pushMessages : locationMessages;
  return (
    // The dialog is drawn elsewhere. The empty view comes with it, and ends the screen's loading mark.
    <Suspense>
      <View />
      <Modal
        visible={useIsFocused()}
        size="full"
        transparent
        animationType="none"
        withSafeAreaView={false}
        accessibilityLabel={formatMessage(title)}
      >
        <PermissionsPrimer {...props} />
      </Modal>
    </Suspense>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, height: '100%' } });
