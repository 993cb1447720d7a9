/*
 * Draws a product picture on a card, which becomes an image button only while there is a handler
 * and the item is not disabled. Three choices are independent of each other: `palette` sets the
 * card's ground, `size` sets the cut of the picture, and the screen's width sets the box that it
 * is drawn in.
 */
import { StyleSheet, View } from 'react-native';

import { Card } from '../../cards/Card';
import emptyPlate from '../../illustrations/pictures/Illus-Empty_2.png';
import { FallbackImage } from '../../images/FallbackImage';
import type { CloudinaryConfig } from '../../images/imageUrls';
import { imageButtonRole } from '../../modals/modalLook';
import { COLORS } from '../../theme/colors';
import { useResponsive } from '../../theme/useResponsive';

const backgrounds = { default: COLORS.APP_BACKGROUND, oatmeal: COLORS.OATMEAL } as const;

/**
 * The steps apply in order, so 120 is the width of the cut-out part, not of the whole picture.
 */
const transformations = {
  regular: [{ crop: 'crop', height: 0.57, width: 0.5, x: 0.25, y: 0.25 }, { width: 120 }],
  large: [{ crop: 'crop', height: 0.6, width: 0.4 }, { width: 120 }],
} as const satisfies Record<string, CloudinaryConfig>;

export type LineItemImageProps = {
  cloudinaryImageUrl: string;
  /** How much of the picture fills the card: the card stays as large. */
  size?: keyof typeof transformations;
  palette?: keyof typeof backgrounds;
  accessibilityLabel?: string;
  isDisabled?: boolean;
  onPress?: () => void;
};

export function LineItemImage({
  cloudinaryImageUrl,
  size = 'regular',
  palette = 'default',
  accessibilityLabel,
  isDisabled = false,
  onPress,
}: LineItemImageProps) {
  // When this is false, the spread below adds nothing: role, label and handler are left out
  // together.
  const isInteractive = !isDisabled && onPress !== undefined;
  // Both boxes are 4 to 3, so `contain` fits a picture the same way in either.
  const pictureSize = useResponsive().match([styles.small, styles.large]);
  return (
    <View>
      <Card
        {...(isInteractive && { ...imageButtonRole, accessibilityLabel, onPress })}
        backgroundColor={backgrounds[palette]}
      >
        <FallbackImage
          baseUrl={cloudinaryImageUrl}
          defaultImage={emptyPlate}
          cloudinaryConfig={transformations[size]}
          resizeMode="contain"
          style={pictureSize}
        />
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({ small: { width: 100, height: 75 }, large: { width: 120, height: 90 } });
