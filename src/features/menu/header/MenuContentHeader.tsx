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
    /** Marks the row that tells where the order goes. */
    dataSet?: Record<string, string>;
    /** In place of opening the search for locations. */
    changeLocation?: () => void;
    /** Runs before the way to a person who can help opens. */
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
  /** For menus that don't show it: there is none, and nothing is asked for. */
  pause?: boolean;
}

/** What a guest pays for a delivery, and to whom, in the words of the content service or in our own. */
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
  /** Of the restaurant, or of the address that gets the delivery. */
  locationName: string;
  orderChannel: OrderChannel;
  deliveryDetailsData?: { completeAddress?: string; deliveryEstimate?: string | null } | null;
}

/** Where the order goes, and when the place is open or the delivery comes. */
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
    <MenuHeader.DetailsText>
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
  /** Offers this in place of the store's phone number. */
  onContactUs?: () => void;
  orderChannel: OrderChannel;
  restaurant: RestaurantData;
  locationName: string;
}

/** The practical facts about a store: its hours, its address and how to reach it. */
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
