import { type Href, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { StripeCustomerSheet } from '@/ui/payments/StripeCustomerSheet';
import { SignedInOnly } from '@/ui/signed-out/SignedInOnly';

/** The customer's saved cards, over the page that led here. */
export function PaymentAndGiftCardsScreen() {
  return <SavedCards fallback="/account" />;
}

/** The same for those who are about to pay in a restaurant. */
export function PaymentsScreen() {
  return <SavedCards fallback="/scan-at-checkout" />;
}

/** A link may have opened the cards with nothing below them. */
function SavedCards({ fallback }: { fallback: Href }) {
  const router = useRouter();
  const close = () => (router.canGoBack() ? router.back() : router.dismissTo(fallback));
  return (
    <SignedInOnly withoutFooter>
      {/* The sheet lies elsewhere; an empty screen would count as one that still loads. */}
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <StripeCustomerSheet visible onClose={close} />
      </View>
    </SignedInOnly>
  );
}
