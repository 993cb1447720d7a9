import { type Href, useRouter } from 'expo-router';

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
      <StripeCustomerSheet visible onClose={close} />
    </SignedInOnly>
  );
}
