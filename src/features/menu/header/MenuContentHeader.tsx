import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import { webOnlyProps } from '@/device/platform/platform';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import type { RestaurantData } from '@/domain/menu/menuData';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { generateStoreHoursTimetable } from '@/domain/store/hours/storeHours';
import { useContactUs } from '@/features/support-chat/useContactUs';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { MenuMoreInfo } from '../more-info/MenuMoreInfo';
import { MenuHeader } from './MenuHeader';
import type { MenuHeaderContainerProps } from './MenuHeaderContainer';

export type MenuContentHeaderProps = MenuHeaderDetailsProps &
  Pick<MenuHeaderContainerProps, 'menuGridScrollOffsetSV' | 'compact'> & {
    /** Marks the row with the order's destination. */
    dataSet?: Record<string, string>;
    /** Replaces the search for locations, which opens by default. */
    changeLocation?: () => void;
    /** Runs before the way to a person who can help opens. */
    onContactUs?: () => void;
    /** The navigation between the menu's categories. */
    children?: ReactNode;
  };

/** Safari has no idle callbacks. */
const runWhenIdle: (task: () => void) => void = globalThis.requestIdleCallback ?? setTimeout;

/** The band at the top of a menu. On a phone, `MenuContentNavigationHeader` shows the order's destination. */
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

  const openContact = useContactUs('menu');
  const contactUs = () => {
    onContactUs?.();
    hideMoreInfoModal();
    runWhenIdle(openContact);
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

export function useMenuContentMoreInfoModal() {
  const [isMoreInfoModalVisible, setIsMoreInfoModalVisible] = useState(false);
  return {
    isMoreInfoModalVisible,
    showMoreInfoModal: () => setIsMoreInfoModalVisible(true),
    hideMoreInfoModal: () => setIsMoreInfoModalVisible(false),
  };
}

interface Options {
  /** In cents. */
  restaurantDeliveryFee?: number | null;
  /** For menus without the disclosure: nothing is fetched. */
  pause?: boolean;
}

/** The costs of a delivery and who gets them, in the brand's words or in the app's own. */
export function useDeliveryDisclosure({ restaurantDeliveryFee, pause = false }: Options) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  const isEnabled = useFeatureFlag('DEZO-2359-delivery-fee-disclosure-banner') && !pause;
  const { data, fetching } = useContentfulContentTypeEntry<{ menuPageDisclosure?: string }>({
    contentType: 'deliveryTipDisclosure',
    pause: !isEnabled,
  });

  const ownText = formatMessage({
    id: 'Pq9+A4',
    defaultMessage:
      'Thanks for choosing delivery. [locationDeliveryFee] goes directly to our delivery partner. No service fee. Tips are separate + optional.',
  });
  const fee = formatPrice(restaurantDeliveryFee ?? 0);
  const text = (data?.fields.menuPageDisclosure || ownText).replaceAll('[locationDeliveryFee]', () =>
    fee.replace('.00', ''),
  );
  return { isFetching: fetching, deliveryDisclosure: isEnabled ? text : undefined };
}

interface MenuHeaderDetailsProps {
  restaurantData: RestaurantData;
  /** The name of the restaurant, or of the address for a delivery. */
  locationName: string;
  orderChannel: OrderChannel;
  deliveryDetailsData?: { completeAddress?: string; deliveryEstimate?: string | null } | null;
}

/** The order's destination, with the restaurant's hours or the delivery's time. */
function MenuHeaderDetails({
  restaurantData: { hours, utcOffset },
  locationName,
  orderChannel,
  deliveryDetailsData,
}: MenuHeaderDetailsProps) {
  const { formatMessage } = useIntl();
  const isDelivery = orderChannel === 'delivery';
  const { completeAddress, deliveryEstimate: eta } = (isDelivery && deliveryDetailsData) || {};
  return (
    <MenuHeader.DetailsText role="heading" aria-level={1}>
      <MenuHeader.DetailsLocationText orderChannel={orderChannel} locationName={locationName} />
      {completeAddress ? (
        <MenuHeader.DetailsTextItem withSeparator>{completeAddress}</MenuHeader.DetailsTextItem>
      ) : null}
      {eta ? (
        <MenuHeader.DetailsTextItem withSeparator>
          {formatMessage({ id: 'wDMqbA', defaultMessage: 'Delivers in {eta} minutes' }, { eta })}
        </MenuHeader.DetailsTextItem>
      ) : null}
      {!isDelivery && hours && (
        <MenuHeader.DetailsStoreHoursText
          storeHours={hours.store}
          permanentHours={hours.permanent}
          utcOffsetHours={utcOffset ?? undefined}
          orderChannel={orderChannel}
        />
      )}
    </MenuHeader.DetailsText>
  );
}

interface MenuContentMoreInfoModalProps {
  isVisible: boolean;
  onClose: () => void;
  /** With this, the dialog offers the support chat in place of the store's phone number. */
  onContactUs?: () => void;
  orderChannel: OrderChannel;
  restaurant: RestaurantData;
  locationName: string;
}

/** The dialog with a store's hours, address and contact. */
export function MenuContentMoreInfoModal({
  isVisible,
  onClose,
  onContactUs,
  orderChannel,
  restaurant,
  locationName,
}: MenuContentMoreInfoModalProps) {
  const { address, city, state, zipCode, phone, hours, sanitaryGradeUrl, sanitaryGradeDisplayText } = restaurant;
  const { permanentOperatingHoursTimetable, storeOperatingHoursTimetable } = generateStoreHoursTimetable(
    hours?.permanent ?? [],
    hours?.store ?? [],
  );

  return (
    <Modal visible={isVisible} size="small" fitHeight accessibilityLabel={locationName} onRequestClose={onClose}>
      <MenuMoreInfo.Container>
        <MenuMoreInfo.ModalHeader>
          <MenuMoreInfo.Heading>{locationName}</MenuMoreInfo.Heading>
          <MenuMoreInfo.ModalCloseButton onPress={onClose} />
        </MenuMoreInfo.ModalHeader>
        <MenuMoreInfo.ContentContainer>
          {storeOperatingHoursTimetable && (
            <MenuMoreInfo.Timetable timetable={storeOperatingHoursTimetable} isTemporary />
          )}
          <MenuMoreInfo.RestaurantAddress shortAddress={address} city={city} state={state} zipCode={zipCode} />
          <MenuMoreInfo.Timetable timetable={permanentOperatingHoursTimetable} isTemporary={false} />
          {onContactUs && <MenuMoreInfo.ContactUs onPress={onContactUs} />}
          {!onContactUs && phone ? <MenuMoreInfo.RestaurantPhoneNumber phoneNumber={phone} /> : null}
          {orderChannel === 'pickup' && sanitaryGradeUrl && sanitaryGradeDisplayText ? (
            <MenuMoreInfo.TextLink href={sanitaryGradeUrl}>{sanitaryGradeDisplayText}</MenuMoreInfo.TextLink>
          ) : null}
        </MenuMoreInfo.ContentContainer>
        <MenuMoreInfo.ButtonsContainer>
          <MenuMoreInfo.Button.Direction restaurantAddress={restaurant} />
          <MenuMoreInfo.Button.CopyAddress restaurantAddress={restaurant} />
        </MenuMoreInfo.ButtonsContainer>
      </MenuMoreInfo.Container>
    </Modal>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: theme.spacing[2] } });
