/** Whether a guest has returned to the app with this address, after paying on an outside page. */
export const checkIfPaymentReturn = (url: string): boolean =>
  /[?&](payment_intent|setup_intent|redirect_status)=/.test(url);
