/** Whoever holds one of these can pay, sign in or spend as the guest. */
export const secretFields = {
  ChatToken: ['token'],
  CreateGiftCardPaymentIntentResponse: ['secret'],
  CreateSetupIntent: ['customerSessionClientSecret', 'setupIntentSecret'],
  CustomerPass: ['authenticationToken'],
  CustomerPaymentInfo: ['paymentEphemeralKey', 'paymentSessionId'],
  GiftCardRedemptionDetailSuccess: ['cardNumber', 'cardRegCode', 'redeemId'],
  LogoutSuccess: ['csrf'],
  LoyaltyAccessToken: ['token'],
  OrderPaymentIntent: ['secret'],
  OrderPaymentState: ['paymentIntentSecret'],
  // The answers to these two are cached under a name that holds the secret itself.
  Query: ['giftCardRedemptionDetail', 'session'],
  Session: ['csrf'],
  UserGiftCard: ['redemptionToken'],
};
