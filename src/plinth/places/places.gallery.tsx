/*
 * Lays out examples of the location card and of an order's address for viewing side by side. Each
 * example is a set of props with a label; the component takes the label off, uses it as the
 * caption and the React key, and spreads the rest into the shown component. Labels must therefore
 * be unique within their list.
 */
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import IllusDelivery_1 from '../illustrations/pictures/Illus-Delivery_1.png';
import { pictureOf } from '../images/ImageSource';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { AddressOrder, type AddressOrderProps } from './AddressOrder';
import { LocationCard, type LocationCardProps } from './LocationCard';

export const title = 'Places';

/**
 * Spread before an example's own props, so that those can override it.
 */
const greenwich = {
  id: '41',
  restaurantSlug: 'greenwich',
  name: 'Greenwich',
  address: '411 Greenwich Street',
  city: 'New York',
  state: 'NY',
  zipCode: '10013',
  storeHours: 'Open today 10:30AM - 9:00PM',
  acceptingOrders: true,
};

/**
 * Long enough to need several lines at the width used here, which shows how the name wraps beside
 * an icon or an info button.
 */
const longName = 'Martin Luther King Boulevard at the corner of Massachusetts Avenue';

/**
 * Only the example "to press" has `onCardPress`, so only that card is covered by a button. The
 * delivery address sets empty hours to drop their line while it still accepts orders.
 */
const cards: readonly (LocationCardProps & { label: string })[] = [
  { label: 'with a photo', ...greenwich, distance: 2.345, imageUrl: pictureOf('copper-kettle') },
  { label: 'to press', ...greenwich, onCardPress: () => {}, onInfoPress: () => {} },
  {
    label: 'closed, with a long name',
    ...greenwich,
    name: longName,
    acceptingOrders: false,
    notAcceptingOrdersReason: 'We open again on Monday at 10:30AM.',
    flexMessage: 'The entrance is in the courtyard.',
    // Given without `onCardPress`: the info button works, but the card around it can't be pressed.
    onInfoPress: () => {},
  },
  { label: 'busy', ...greenwich, isLoading: true },
  {
    label: 'a delivery address',
    ...greenwich,
    restaurantSlug: 'home',
    name: 'home',
    storeHours: '',
    imageUrl: IllusDelivery_1,
  },
  { label: 'a photo that is gone', ...greenwich, imageUrl: pictureOf('sold-out') },
];

const address = { street: '411 Greenwich Street', city: 'New York', state: 'NY', zipCode: '10013' };

/**
 * There is no kiosk here because AddressOrder renders nothing for it. Only the pickup has a `url`,
 * as the other types show an icon or no picture. The delivery without a name gets its street as
 * the title, underlined by `isInteracting`.
 */
const orders: readonly (AddressOrderProps & { label: string })[] = [
  { label: 'pickup', addressType: 'pickup', name: 'Greenwich', url: pictureOf('copper-kettle'), ...address },
  { label: 'outpost', addressType: 'outpost', name: longName, ...address },
  { label: 'delivery', addressType: 'delivery', name: 'home', secondaryStreet: 'Apartment 5', ...address },
  { label: 'delivery without a name', addressType: 'delivery', isInteracting: true, ...address },
  { label: 'in the restaurant', addressType: 'in-store', name: 'Greenwich', ...address },
];

export default function PlacesGallery() {
  return (
    <>
      <Specimens title="Location card">
        {cards.map(({ label, ...card }) => (
          <Specimen key={label} label={label}>
            <LocationCard {...card} containerStyle={styles.card} />
          </Specimen>
        ))}
      </Specimens>
      <Specimens title="Address of an order">
        {orders.map(({ label, ...order }) => (
          <Specimen key={label} label={label}>
            <View style={styles.address}>
              <AddressOrder {...order} />
            </View>
          </Specimen>
        ))}
      </Specimens>
    </>
  );
}

/**
 * The fixed width keeps examples comparable, and `maxWidth` lets them shrink in a narrower
 * container.
 */
const styles = StyleSheet.create({
  card: { width: 320, maxWidth: '100%', padding: SIZES[4], borderRadius: RADIUS.medium, backgroundColor: COLORS.WHITE },
  address: { width: 320, maxWidth: '100%' },
});
