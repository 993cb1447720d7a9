/*
 * Draws one dish as a menu card that is a single button, put together from the parts of
 * `ProductCardV2`. It holds no state: the caller says whether the dish is unavailable or being
 * added, and gets the press through `onPress`. The badge stands beside the `Container` but inside
 * the `Pressable`, so it lies over the card while a press there still counts as a press of the
 * card.
 */
import { Pressable, StyleSheet } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { focusRing } from '../../theme/focusRing';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { ProductCardV2 } from '../menu-card/ProductCardV2';
import type { GalleryDish } from './galleryDishes';

type GalleryMenuCardProps = {
  dish: GalleryDish;
  /**
   * Turns off the press and the hover reaction together, fades the picture and shows a notice in
   * place of the dish's own label.
   */
  isUnavailable?: boolean;
  /** Adds the dish with one press. */
  isQuick?: boolean;
  /**
   * Shows only together with `isQuick`, since the badge is what displays the loading.
   */
  isAdding?: boolean;
  /**
   * An empty string counts as no warning, so the notice is left out.
   */
  warning?: string;
  hoverPicture?: string;
  onPress?: () => void;
};

/** A dish's card as on the menu. */
export function GalleryMenuCard({
  dish,
  isUnavailable = false,
  isQuick = false,
  isAdding = false,
  warning,
  hoverPicture,
  onPress,
}: GalleryMenuCardProps) {
  const { name, picture, price, calories, description, label } = dish;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      disabled={isUnavailable}
      onPress={onPress}
      style={({ pressed }) => [styles.card, cardMotion, pressed && styles.pressed]}
    >
      <ProductCardV2.Container canHover={!isUnavailable}>
        {hoverPicture ? <ProductCardV2.HoverImage source={hoverPicture} alt={name} /> : null}
        {picture ? <ProductCardV2.Image source={picture} alt={name} isUnavailable={isUnavailable} /> : null}
        <ProductCardV2.LabelContainer>
          {isUnavailable && <ProductCardV2.UnavailableLabel>Currently unavailable</ProductCardV2.UnavailableLabel>}
          {!isUnavailable && label ? <ProductCardV2.Label>{label}</ProductCardV2.Label> : null}
        </ProductCardV2.LabelContainer>
        <ProductCardV2.Heading>{name}</ProductCardV2.Heading>
        <ProductCardV2.Description>{description}</ProductCardV2.Description>
        <ProductCardV2.NutritionData.Stack>
          <ProductCardV2.NutritionData.Item value="38g" label="Protein" />
          <ProductCardV2.NutritionData.Item value="61g" label="Carbs" />
          <ProductCardV2.NutritionData.Item value="29g" label="Fat" />
          <ProductCardV2.NutritionData.Item value="11g" label="Fiber" />
          <ProductCardV2.NutritionData.Item value={calories} label="Cal" />
        </ProductCardV2.NutritionData.Stack>
        <ProductCardV2.Footer style={isQuick && styles.besideBadge}>
          <ProductCardV2.ProductDetailsContainer>
            <ProductCardV2.ProductDetail palette="dark-kale">{price}</ProductCardV2.ProductDetail>
          </ProductCardV2.ProductDetailsContainer>
          {warning ? <ProductCardV2.AllergenNotice>{warning}</ProductCardV2.AllergenNotice> : null}
        </ProductCardV2.Footer>
      </ProductCardV2.Container>
      {isQuick && (
        <ProductCardV2.AddToBagContainer>
          <ProductCardV2.AddToBagIcon isLoading={isAdding} isDisabled={isUnavailable} />
        </ProductCardV2.AddToBagContainer>
      )}
    </Pressable>
  );
}

/**
 * Eases the change to the opacity of `styles.pressed`.
 */
const cardMotion = webOnlyStyles({ transition: 'opacity 140ms' });

/**
 * The badge is positioned absolutely and takes no room in the layout, so `besideBadge` pads the
 * footer on the right to keep a long warning from running under it.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, borderRadius: RADIUS.xlarge, ...focusRing },
  pressed: { opacity: 0.7 },
  besideBadge: { paddingRight: SIZES[12] },
});
