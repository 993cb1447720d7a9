type Text = string | null | undefined;

/** What outside services may learn about a signed-in customer; of a guest nothing is set. */
export interface CustomerRecord {
  id?: Text;
  /** By this id all of them know the customer, so that their data can be put together. */
  trackingUuid?: Text;
  firstName?: Text;
  lastName?: Text;
  email?: Text;
  phoneNumber?: Text;
}
