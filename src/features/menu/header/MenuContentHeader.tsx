import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { webOnlyProps } from '@/device/platform/webOnlyProps';
import { theme, useResponsive } from '@/plinth/theme';

import { MenuContentMoreInfoModal } from '../more-info/MenuContentMoreInfoModal';
import { useMenuContentMoreInfoModal } from '../more-info/useMenuContentMoreInfoModal';
import { MenuHeader } from './MenuHeader';
import type { MenuHeaderContainerProps } from './MenuHeaderContainer';
import { MenuHeaderDetails, type MenuHeaderDetailsProps } from './MenuHeaderDetails';
import { useDeliveryDisclosure } from './useDeliveryDisclosure';

export type MenuContentHeaderProps = MenuHeaderDetailsProps &
  Pick<MenuHeaderContainerProps, 'menuGridScrollOffsetSV' | 'compact'> & {
    /** Marks the row that tells where the order goes. */
    dataSet?: Record<string, string>;
    /** In place of opening the search for locations. */
    changeLocation?: () => void;
    /** Runs before the support chat opens. */
    onContactUs?: () => void;
    /** The navigation through the menu's categories. */
    children?: ReactNode;
  };

/** Safari has no idle callbacks. */
const runWhenIdle: (task: () => void) => void = globalThis.requestIdleCallback ?? setTimeout;

/** The band at the top of a menu. On a phone, `MenuContentNavigationHeader` tells where the order goes. */
export function MenuContentHeader({
  menuGridScrollOffsetSV,
  compact,
  dataSet,
  changeLocation,
  onContactUs,
  children,
  ...details
}: MenuContentHeaderProps) {
  const router = useRouter();
  const { isSM } = useResponsive().minWidth;
  const { isMoreInfoModalVisible, showMoreInfoModal, hideMoreInfoModal } = useMenuContentMoreInfoModal();

  const { restaurantData, locationName, orderChannel } = details;
  const isDelivery = orderChannel === 'delivery';
  const { deliveryDisclosure } = useDeliveryDisclosure({
    restaurantDeliveryFee: restaurantData.deliveryFee,
    pause: !isDelivery || !restaurantData.showDeliveryFeeDisclosure,
  });
  const flexMessage = isSM && restaurantData.flexMessage;
  const notice = isDelivery ? deliveryDisclosure : flexMessage;

  const contactUs = () => {
    onContactUs?.();
    hideMoreInfoModal();
    runWhenIdle(() => router.navigate('/chat'));
  };

  return (
    <>
      <MenuHeader.Container menuGridScrollOffsetSV={menuGridScrollOffsetSV} compact={compact}>
        {isSM && (
          <MenuHeader.ContentContainer {...webOnlyProps({ dataSet })}>
            <MenuHeaderDetails {...details} />
            <View style={styles.buttons}>
              <MenuHeader.ChangeLocationButton onPress={changeLocation ?? (() => router.navigate('/locations'))} />
              {!isDelivery && <MenuHeader.MoreInfoButton onPress={showMoreInfoModal} />}
            </View>
          </MenuHeader.ContentContainer>
        )}
        {notice ? (
          <MenuHeader.AlertsContainer>
            <MenuHeader.Alert sizeMatch={[isDelivery ? '14' : '12']}>{notice}</MenuHeader.Alert>
          </MenuHeader.AlertsContainer>
        ) : null}
        {children}
      </MenuHeader.Container>
      {!isDelivery && (
        <MenuContentMoreInfoModal
          isVisible={isMoreInfoModalVisible}
          onClose={hideMoreInfoModal}
          onContactUs={orderChannel === 'outpost' ? contactUs : undefined}
          orderChannel={orderChannel}
          restaurant={restaurantData}
          locationName={locationName}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: theme.spacing[2] } });
