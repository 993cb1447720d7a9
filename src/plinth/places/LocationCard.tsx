import { useRef } from 'react';
import {
  type HostInstance,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { IconLink } from '../icons/IconLink';
import type { ImageSource } from '../images/ImageSource';
import { LoadingDots } from '../loading/LoadingDots';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { usePressableState } from '../theme/usePressableState';
import { LocationCardDetails, type LocationCardDetailsProps } from './LocationCardDetails';
import { LocationCardPhoto, type LocationCardPhotoProps } from './LocationCardPhoto';
import { LocationCardPressTarget } from './LocationCardPressTarget';

export type LocationCardProps = LocationCardDetailsProps & {
  id?: string;
  restaurantSlug?: string;
  name?: string;
  /** An outpost has no photo. */
  isOutpost?: boolean;
  isLoading?: boolean;
  imageUrl?: ImageSource;
  imageStyle?: LocationCardPhotoProps['style'];
  containerStyle?: StyleProp<ViewStyle>;
  /** Makes the card a button. A place without a slug can't be chosen. */
  onCardPress?: (place: { restaurantId: string; restaurantSlug: string; restaurantName: string }) => void;
  onCardFocus?: (restaurantSlug: string) => void;
  onCardLayout?: (event: LayoutChangeEvent, id: string) => void;
  onInfoPress?: (id: string) => void;
};

/** A restaurant, an outpost or the address of a delivery. */
export function LocationCard({
  id = '',
  restaurantSlug = '',
  name = '',
  isOutpost = false,
  isLoading = false,
  imageUrl,
  imageStyle,
  containerStyle,
  onCardPress,
  onCardFocus,
  onCardLayout,
  onInfoPress,
  ...details
}: LocationCardProps) {
  const target = useRef<HostInstance>(null);
  const { isHovered, isFocused } = usePressableState(target);
  const testID = `location-card-container-${restaurantSlug}`;
  const press = () => {
    if (restaurantSlug) onCardPress?.({ restaurantId: id, restaurantSlug, restaurantName: name });
  };
  return (
    <View
      testID={onCardPress ? undefined : testID}
      onLayout={(event) => onCardLayout?.(event, id)}
      onAccessibilityTap={() => onCardFocus?.(restaurantSlug)}
      style={containerStyle}
    >
      {onCardPress && (
        <LocationCardPressTarget
          ref={target}
          testID={testID}
          accessibilityLabel={name}
          onPress={press}
          onVisit={() => onCardFocus?.(restaurantSlug)}
        />
      )}
      {imageUrl && !isOutpost ? <LocationCardPhoto source={imageUrl} style={imageStyle} /> : null}
      <View style={[styles.nameRow, onCardPress && styles.overTarget]}>
        <View style={[styles.name, onInfoPress && styles.nameBesideInfo, onCardPress && styles.letsPressesThrough]}>
          <BodyText
            size={3}
            bold
            underline={isHovered || isFocused}
            role="heading"
            aria-level={3}
            style={styles.nameText}
          >
            {name}
          </BodyText>
          {isLoading && (
            <View style={styles.dots}>
              <LoadingDots color={COLORS.DARK_KALE} />
            </View>
          )}
        </View>
        {onInfoPress && (
          <IconLink
            name="IconInfo"
            testID={`info-icon-${id}`}
            accessibilityLabel={`About ${name}`}
            onPress={() => onInfoPress(id)}
          />
        )}
      </View>
      <LocationCardDetails {...details} />
    </View>
  );
}

const styles = StyleSheet.create({
  nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  overTarget: { zIndex: 2, pointerEvents: 'box-none' },
  letsPressesThrough: { pointerEvents: 'none' },
  name: { flexDirection: 'row', flexShrink: 1 },
  nameBesideInfo: { maxWidth: '90%' },
  nameText: { flexShrink: 1, color: COLORS.GREEN_1 },
  dots: { marginLeft: SIZES[2] },
});
