/*
 * Shows the dish that a link leads to, with a button that starts the order. The slug from the
 * route selects the dish, and the data hook reduces the query to a dish, a loading state and a
 * failure, from which the screen chooses its content. Meanwhile the screen refreshes the guest's
 * last valid order, as the button's next step depends on the likely place. That is why the button
 * stays disabled until the orders are there.
 */
import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { useLastValidOrder } from '@/domain/orders/validOrders';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { LoadingAnimation } from '@/plinth/loading';
import { ModalFloatingCloseBtn, ModalFooter, ModalHeadline, ModalRow, TransparentModal } from '@/plinth/modals';
import { ProductCardV2 } from '@/plinth/products';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { NotFoundViewV2 } from '@/ui/not-found/NotFoundViewV2';
import { Main } from '@/ui/page/PageWrapper';

import { type BaseProductDataFragment, useBaseProductQuery } from './BaseProduct.generated';
import { useLikelyPlace } from './useLikelyPlace';

const messages = {
  unavailable: { id: 'DC63/4', defaultMessage: 'That item is no longer available.' },
  seasonal: { id: 'oIrfTL', defaultMessage: 'Seasonal' },
  orderNow: { id: 'hU66/+', defaultMessage: 'Order now' },
  retry: { id: 'y5lDHS', defaultMessage: 'Retry' },
} as const;

/** The page about a dish that the guest opens by a link. */
export function OrderProductConfirmProductScreen() {
  const { formatMessage } = useIntl();
  const { productSlug = '' } = useLocalSearchParams<{ productSlug?: string }>();
  const { baseProduct, isFetchingBaseProduct, hasFailed, fetchBaseProduct } = useOrderProductConfirmProductScreenData({
    productSlug,
  });
  const { isFetchingOrders, fetchLastValidOrder } = useLastValidOrder();
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  // The effect event calls the latest fetchLastValidOrder without being a dependency. Otherwise a
  // new function on each render could start the request over and over.
  const refresh = useEffectEvent(fetchLastValidOrder);
  // Asks when the screen gets the focus and when the guest logs in. Coming back to this screen
  // therefore asks again, as there may be a new order by then.
  useEffect(() => {
    if (isFocused && isLoggedIn) refresh();
  }, [isFocused, isLoggedIn]);
  // The next screen is also a dialog. Hiding this one keeps the two from overlapping.
  if (!isFocused) return null;

  // This has to come before the other checks, because hasFailed is also true while the first
  // answer is still on its way.
  if (isFetchingBaseProduct) {
    return (
      <OrderProductConfirmProductContainer>
        <Main style={styles.page}>
          <LoadingAnimation />
        </Main>
      </OrderProductConfirmProductContainer>
    );
  }
  // Both a missing dish and one whose flag is false or null fall through to the view below.
  if (baseProduct?.isDeepLinkingEnabled) {
    return (
      <OrderProductConfirmProductContainer>
        <OrderProductConfirmProductLoaded baseProduct={baseProduct} isFetchingOrders={isFetchingOrders} />
      </OrderProductConfirmProductContainer>
    );
  }
  // The button and the text about an unavailable dish never appear together. hasFailed requires
  // that there is no baseProduct, and the text requires that there is one.
  const retry = { btnLabel: formatMessage(messages.retry), onBtnPress: fetchBaseProduct };
  return (
    <OrderProductConfirmProductContainer>
      <NotFoundViewV2
        description={baseProduct ? formatMessage(messages.unavailable) : undefined}
        {...(hasFailed && retry)}
      />
    </OrderProductConfirmProductContainer>
  );
}

/**
 * Turns the query's result into what the screen can tell the guest. GraphQL can deliver data and
 * an error together, so an error alone doesn't mean that the dish is unknown.
 */
function useOrderProductConfirmProductScreenData({ productSlug }: { productSlug: string }) {
  const [{ data, error, fetching }, ask] = useBaseProductQuery({
    variables: { slug: productSlug },
    requestPolicy: 'cache-and-network',
  });
  // A missing answer and a dish that doesn't exist both become null here. Only data itself still
  // tells them apart, and hasFailed uses it for that.
  const answer = data?.baseProduct ?? null;
  // Without this field, the answer doesn't tell whether links lead to the dish.
  const isKnown = !error || answer?.isDeepLinkingEnabled != null;
  // If an error has left isDeepLinkingEnabled null, the dish is dropped and the guest can retry.
  // If the error concerns another field and the flag is there, the dish is kept.
  const baseProduct = isKnown ? answer : null;
  // An answer without an error and without a dish isn't a failure: data is set, so hasFailed is
  // false and no retry is offered.
  return {
    baseProduct,
    isFetchingBaseProduct: fetching,
    hasFailed: !baseProduct && (!data || Boolean(error)),
    // Skips the cache, which could give the same incomplete answer again.
    fetchBaseProduct: () => ask({ requestPolicy: 'network-only' }),
  };
}

/**
 * The frame for all states of the screen. On phones the dialog goes without the label that names
 * it on wider screens.
 */
function OrderProductConfirmProductContainer({ children }: { children: ReactNode }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const goBack = useNavigateBack();
  return (
    <TransparentModal
      accessibilityLabel={isXS ? undefined : formatMessage(messages.orderNow)}
      size={isXS ? 'full' : 'medium'}
      fitHeight
      mobileEdges={['right', 'bottom', 'left']}
      onClose={goBack}
    >
      {!isXS && <ModalFloatingCloseBtn onPress={goBack} />}
      {children}
    </TransparentModal>
  );
}

interface LoadedProps {
  /**
   * Comes only from the branch that has checked isDeepLinkingEnabled, so this component doesn't
   * check it again.
   */
  baseProduct: BaseProductDataFragment;
  /** While true, the app doesn't know yet which place to propose. */
  isFetchingOrders: boolean;
}

/**
 * Draws the dish and chooses the next screen. Because it is a component of its own, its hooks run
 * only when there is a dish to show.
 */
function OrderProductConfirmProductLoaded({ baseProduct, isFetchingOrders }: LoadedProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { productSlug = '' } = useLocalSearchParams<{ productSlug?: string }>();
  const { match, currentBreakpoint } = useResponsive();
  const { place, isPending, hasFailed } = useLikelyPlace();
  const { name, heading, subheading, description, asset, isSeasonal } = baseProduct;
  const orderNow = formatMessage(messages.orderNow);
  // In the screen itself, this would also count visits to dishes that are loading or unavailable.
  useTrackEffect('deep-linking.start');

  // Goes straight to the search only if it is certain that there is no likely place. While the
  // lookup is pending or after it has failed, confirm-location is the better step: it can wait,
  // offer a retry, and redirect to the search by itself.
  function goOn(): void {
    const step = place || isPending || hasFailed ? 'confirm-location' : 'search-location';
    router.navigate({ pathname: `/order-product/[productSlug]/${step}`, params: { productSlug } });
  }

  // The texts are optional, and the conditions end in null for a reason. With a plain &&, an empty
  // string would itself be rendered, and React Native doesn't allow text outside a Text component.
  const content = (
    <>
      {heading ? (
        <ModalHeadline aria-level={1} size={match([1, 2, 3])}>
          {heading}
        </ModalHeadline>
      ) : null}
      <ModalRow style={styles.dish}>
        {subheading ? <BodyText size={match([4, 3])}>{subheading}</BodyText> : null}
        <View style={[styles.card, { maxWidth: match([400, 342]) }]}>
          <ProductCardV2.Container>
            {asset?.url ? <ProductCardV2.Image source={asset.url} alt={name} priority="high" /> : null}
            <ProductCardV2.LabelContainer>
              {isSeasonal && <ProductCardV2.Label>{formatMessage(messages.seasonal)}</ProductCardV2.Label>}
              {name ? <ProductCardV2.Heading>{name}</ProductCardV2.Heading> : null}
              {description ? <ProductCardV2.Description>{description}</ProductCardV2.Description> : null}
            </ProductCardV2.LabelContainer>
          </ProductCardV2.Container>
        </View>
      </ModalRow>
    </>
  );
  // Only phones scroll the content here. The footer stands outside the ScrollView and remains in
  // view.
  return (
    <Main style={styles.page}>
      {currentBreakpoint.isXS ? (
        <ScrollView contentContainerStyle={styles.content}>{content}</ScrollView>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      <ModalFooter withoutTopBorder={!currentBreakpoint.isXS}>
        <Button
          size="large"
          testID="order-product.confirm-product-continue"
          accessibilityLabel={orderNow}
          accessibilityHint={orderNow}
          disabled={isFetchingOrders}
          onPress={goOn}
        >
          {orderNow}
        </Button>
      </ModalFooter>
    </Main>
  );
}

/**
 * The card fills the width up to the maxWidth that is set where it is used, and is centred beyond
 * that.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  content: { paddingVertical: theme.spacing[6] },
  dish: { gap: theme.spacing[6] },
  card: { width: '100%', alignSelf: 'center' },
});
