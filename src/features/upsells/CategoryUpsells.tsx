import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { useA11ySelector } from '@/common/accessibility/a11ySelectors';
import type { useUpsells } from '@/domain/bag/upsells';
import { useTelemetry, useTrackEffect } from '@/domain/telemetry/telemetry';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { CustomNavigationHeader } from '@/plinth/headers';
import { IconLink } from '@/plinth/icons';
import { IllusEmpty_2 } from '@/plinth/illustrations';
import { FallbackImage } from '@/plinth/images';
import { VStack } from '@/plinth/stacks';
import { BodyText, DisplayText, TitleText } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { ownLevels } from '@/plinth/theme/zIndex';
import { BagContinueToBagCta, BagFloatingCtas } from '@/ui/floating-buttons/BagFloatingCtas';
import { FloatingGround, useFloatingRoom, useFloatingScrollPadding } from '@/ui/floating-buttons/FloatingGround';

import { useUpsellPrice } from './BagUpsellProductOption';

type Category = ReturnType<typeof useUpsells>['categoryUpsells'][number];

type Product = Category['products'][number];

interface CategoryUpsellsProps {
  categories: readonly Category[];
  upsellIdsBeingAdded: readonly string[];
  /** Whether an extra is being added. The bag adds only one at a time, so the others are disabled. */
  isAddingUpsellToBag?: boolean;
  addUpsellToBag: (request: { product: Product }) => void;
  onClose: () => void;
  onContinue: () => void;
  isFetchingCart?: boolean;
}

/** Offers the menu's small extras before the guest sees a new bag. */
export function CategoryUpsells({
  categories,
  upsellIdsBeingAdded,
  isAddingUpsellToBag = false,
  addUpsellToBag,
  onClose,
  onContinue,
  isFetchingCart = false,
}: CategoryUpsellsProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  useTrackEffect('category_upsells.viewed');
  const { props } = useA11ySelector('bag.upsell-products.container');
  const scrollOffsetSV = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffsetSV.set(contentOffset.y);
  });

  const isBusy = isAddingUpsellToBag || upsellIdsBeingAdded.length > 0;
  const close = () => {
    track('category_upsells.close.pressed');
    onClose();
  };
  const continueToBag = () => {
    track('category_upsells.continue.pressed');
    onContinue();
  };
  const add = (product: Product) => {
    track('category_upsells.one_click_add_to_bag');
    addUpsellToBag({ product });
  };

  return (
    <View style={styles.page}>
      <Animated.ScrollView
        {...props}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        stickyHeaderIndices={[0]}
        style={useFloatingScrollPadding()}
        contentContainerStyle={styles.content}
      >
        <View style={styles.headerGround}>
          <CustomNavigationHeader.Container
            palette="cream"
            buttonsReservedSpace="right"
            safeAreaEdges={['top']}
            scrollOffsetSV={scrollOffsetSV}
          >
            <CustomNavigationHeader.Content transition={null}>
              <TitleText sizeMatch={['24', '32']} role="heading" aria-level={1}>
                {formatMessage({ id: '/KgwcP', defaultMessage: 'Anything else?' })}
              </TitleText>
            </CustomNavigationHeader.Content>
            <CustomNavigationHeader.Button.Right
              name="IconClose"
              accessibilityLabel={formatMessage({ id: 'oUcaIs', defaultMessage: 'Close Bag' })}
              onPress={close}
            />
          </CustomNavigationHeader.Container>
        </View>

        <View style={[styles.categories, { paddingBottom: useFloatingRoom() }]}>
          <VStack gap={theme.spacing[12]}>
            {categories.map(({ id, name, products }) => (
              <View key={id} style={styles.category}>
                <DisplayText sizeMatch={['24']} role="heading" aria-level={2}>
                  {name}
                </DisplayText>
                <VStack gap={theme.spacing[4]}>
                  {products.map((product) => (
                    <UpsellProduct
                      key={product.id}
                      product={product}
                      isAddingUpsell={upsellIdsBeingAdded.includes(product.id)}
                      isBusy={isBusy}
                      onPress={() => add(product)}
                    />
                  ))}
                </VStack>
              </View>
            ))}
          </VStack>
          {/* The next row takes the place of an added one. */}
          <DoublePressGuard key={categories.flatMap(({ products }) => products.map(({ id }) => id)).join()} />
        </View>
      </Animated.ScrollView>
      <FloatingGround color={theme.colors.CREAM} />
      <BagFloatingCtas>
        <BagContinueToBagCta isDisabled={isFetchingCart} onPress={continueToBag} />
      </BagFloatingCtas>
    </View>
  );
}

const pictureConfig = [{ crop: 'crop', width: 0.4, height: 0.56 }, { width: 80 }] as const;

interface UpsellProductProps {
  product: Product;
  isAddingUpsell: boolean;
  isBusy: boolean;
  onPress: () => void;
}

function UpsellProduct({ product, isAddingUpsell, isBusy, onPress }: UpsellProductProps) {
  const { formatMessage } = useIntl();
  const { name, imageUrl, outOfStock } = product;
  const isLoading = isAddingUpsell && !outOfStock;
  // When the extra is in the bag, its row disappears. On the next one, the same key would add that, too.
  const row = useReturnedFocus(true, { toPage: true });
  return (
    <View ref={row} testID="upsell-product.container" style={styles.product}>
      <FallbackImage
        baseUrl={imageUrl}
        defaultImage={IllusEmpty_2}
        cloudinaryConfig={pictureConfig}
        resizeMode="contain"
        alt={name}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <BodyText sizeMatch={['18']} numberOfLines={2}>
          {name}
        </BodyText>
        <BodyText sizeMatch={['14']}>{useUpsellPrice(product)}</BodyText>
      </View>
      <IconLink
        name="IconPlus2"
        palette={isLoading ? 'kale' : 'muted'}
        iconSize={24}
        width={40}
        height={40}
        isLoading={isLoading}
        disabled={outOfStock}
        // The button is only marked as disabled, because a disabled one would lose the keyboard's focus.
        ariaDisabled={isBusy && !isLoading}
        accessibilityLabel={formatMessage(
          { id: '0mXwFH', defaultMessage: 'Add 1 {product_name} to your bag' },
          { product_name: name },
        )}
        onPress={() => !isBusy && onPress()}
      />
    </View>
  );
}

const { spacing } = theme;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.CREAM },
  // The header itself is transparent at first.
  headerGround: { backgroundColor: theme.colors.CREAM },
  content: { flexGrow: 1 },
  categories: { ...ownLevels, padding: spacing[4] },
  category: { gap: spacing[4] },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[4],
    minHeight: 80,
  },
  picture: { width: 80, height: 60 },
  texts: { flex: 1 },
});
