import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import type { CaloriesOverride } from '@/domain/menu/CaloriesOverride';
import { ProductCardV2 } from '@/plinth/products';
import { theme } from '@/plinth/theme';

import { MenuContentProductCardNutrition } from './MenuContentProductCardNutrition';
import {
  MenuContentProductCardPicture,
  type MenuContentProductCardPictureProps,
} from './MenuContentProductCardPicture';

export interface MenuContentProductCardBodyProps extends MenuContentProductCardPictureProps {
  price: string;
  caloriesOverride?: CaloriesOverride;
  /** Warns of what the customer avoids. */
  dietaryNotice?: string;
  shouldShowNutritionData: boolean;
}

/** What a dish's card tells, whatever a press does. */
export function MenuContentProductCardBody({
  price,
  caloriesOverride: { caloriesOverride, caloriesOverrideText } = {},
  dietaryNotice,
  shouldShowNutritionData,
  ...picture
}: MenuContentProductCardBodyProps) {
  const { formatMessage } = useIntl();
  const { baseProduct, calories, description, isModifiable, label, name, outOfStock } = picture.product;
  return (
    <ProductCardV2.Container canHover={!outOfStock}>
      <MenuContentProductCardPicture {...picture} />
      <ProductCardV2.LabelContainer>
        {outOfStock ? (
          <ProductCardV2.UnavailableLabel>
            {formatMessage({ id: '7Sbm0E', defaultMessage: 'Currently unavailable' })}
          </ProductCardV2.UnavailableLabel>
        ) : (
          label && <ProductCardV2.Label>{label.name}</ProductCardV2.Label>
        )}
      </ProductCardV2.LabelContainer>
      <ProductCardV2.Heading>{name}</ProductCardV2.Heading>
      <ProductCardV2.Description>{description}</ProductCardV2.Description>
      {shouldShowNutritionData && (
        <MenuContentProductCardNutrition baseProduct={baseProduct} caloriesOverride={caloriesOverride} />
      )}
      {caloriesOverrideText ? (
        <ProductCardV2.Notice style={styles.note}>{caloriesOverrideText}</ProductCardV2.Notice>
      ) : null}
      <ProductCardV2.Footer style={!isModifiable && styles.besideIcon}>
        <ProductCardV2.ProductDetailsContainer>
          <ProductCardV2.ProductDetail palette="dark-kale" sizeMatch={['18']}>
            {price}
          </ProductCardV2.ProductDetail>
          {!shouldShowNutritionData && calories != null && (
            <ProductCardV2.ProductDetail>
              {formatMessage({ id: 'Ls1U/L', defaultMessage: '{calories} cals' }, { calories })}
            </ProductCardV2.ProductDetail>
          )}
        </ProductCardV2.ProductDetailsContainer>
        {dietaryNotice ? <ProductCardV2.AllergenNotice>{dietaryNotice}</ProductCardV2.AllergenNotice> : null}
      </ProductCardV2.Footer>
    </ProductCardV2.Container>
  );
}

const styles = StyleSheet.create({
  note: { marginTop: 6 },
  /** Leaves room for the icon in the corner. */
  besideIcon: { paddingRight: theme.spacing[12] },
});
