/** Whether a payment has come back to the app by this address, from a page outside of it. */
export const checkIfPaymentReturn = (url: string): boolean =>
  /[?&](payment_intent|setup_intent|redirect_status)=/.test(url);
