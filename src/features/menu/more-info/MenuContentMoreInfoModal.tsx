import { generateStoreHoursTimetable } from '@/domain/store/hours/generateStoreHoursTimetable';
import type { OrderChannel } from '@/domain/store/OrderChannel';
import { Modal } from '@/ui/modal/Modal';

import type { RestaurantData } from '../data/RestaurantData';
import { MenuMoreInfo } from './MenuMoreInfo';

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
