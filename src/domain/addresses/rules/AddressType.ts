/** The customer's choice in the form. It isn't saved: the address's name says it. */
export const AddressType = { HOME: 'home', WORK: 'work', CUSTOM: 'custom' } as const;
export type AddressType = (typeof AddressType)[keyof typeof AddressType];
