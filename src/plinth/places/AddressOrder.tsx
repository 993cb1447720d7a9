import { StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { Image } from '../images/Image';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { type City, getCityLine, maskedInReplay } from './placeTexts';

/** The channels through which an order reaches its guest. */
export const AddressTypes = {
  delivery: 'delivery',
  outpost: 'outpost',
  pickup: 'pickup',
  kiosk: 'kiosk',
  'in-store': 'in-store',
} as const;

export type AddressTypes = (typeof AddressTypes)[keyof typeof AddressTypes];

export type AddressOrderProps = OrderAddress &
  City & {
    addressType: AddressTypes;
    /** The address of the restaurant's picture. */
    url?: string;
    hideIcon?: boolean;
    /** Underlines the title, for an address in something that is being pressed. */
    isInteracting?: boolean;
  };

function AddressLine({ children }: { children?: string }) {
  if (!children) return null;
  return (
    <BodyText size={4} {...maskedInReplay}>
      {children}
    </BodyText>
  );
}

/** The address to which the order is delivered, or where the guest picks it up. */
export function AddressOrder({ addressType, url, hideIcon = false, isInteracting, ...address }: AddressOrderProps) {
  const block = getAddressBlock(addressType, address);
  if (!block) return null;
  return (
    <View style={styles.row}>
      {block.media && !hideIcon && (
        <View style={styles.media}>
          {block.media === 'picture' ? (
            <Image source={url} alt="" contentFit="contain" style={styles.picture} />
          ) : (
            <Icon name={block.media} color={COLORS.DARK_KALE} />
          )}
        </View>
      )}
      <View style={styles.lines}>
        <BodyText size={4} bold underline={isInteracting}>
          {block.title}
        </BodyText>
        <AddressLine>{block.street}</AddressLine>
        <AddressLine>{block.secondaryStreet}</AddressLine>
        <AddressLine>{getCityLine(address)}</AddressLine>
      </View>
    </View>
  );
}

type OrderAddress = { name?: string; street?: string; secondaryStreet?: string };

/** The texts above the city. */
type AddressBlock = Omit<OrderAddress, 'name'> & {
  /** An icon, or the restaurant's own picture. */
  media?: IconName | 'picture';
  title?: string;
};

function getDeliveryIcon(name: string | undefined): IconName {
  if (!name) return 'IconPickupStrokeSm';
  if (name === 'home') return 'IconHomeStrokeSm';
  return name === 'work' ? 'IconWorkStrokeSm' : 'IconCustomStrokeSm';
}

const blocks: Readonly<Partial<Record<AddressTypes, (address: OrderAddress) => AddressBlock>>> = {
  pickup: ({ name, street }) => ({ media: 'picture', title: name, street }),
  outpost: ({ name, street }) => ({ media: 'IconOutpostStrokeSm', title: name, street }),
  // An address without a name has its street as the title.
  delivery: ({ name, street, secondaryStreet }) => ({
    media: getDeliveryIcon(name),
    secondaryStreet,
    ...(name ? { title: name, street } : { title: street }),
  }),
  'in-store': ({ name, street }) => ({ title: name, street }),
};

/** The texts for an address; undefined for a kiosk, where the guest already is. */
function getAddressBlock(type: AddressTypes, address: OrderAddress): AddressBlock | undefined {
  return blocks[type]?.(address);
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  media: { marginRight: SIZES[5] },
  picture: { width: 20, height: 20 },
  lines: { flexShrink: 1 },
});
