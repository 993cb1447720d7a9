import { StyleSheet, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { Image } from '../images/Image';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import type { AddressTypes } from './AddressTypes';
import { getAddressBlock, type OrderAddress } from './getAddressBlock';
import { type City, getCityLine } from './getCityLine';
import { maskedInReplay } from './maskedInReplay';

export type AddressOrderProps = OrderAddress &
  City & {
    addressType: AddressTypes;
    /** Of the restaurant's picture. */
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

/** Where an order goes, or where it waits. */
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  media: { marginRight: SIZES[5] },
  picture: { width: 20, height: 20 },
  lines: { flexShrink: 1 },
});
