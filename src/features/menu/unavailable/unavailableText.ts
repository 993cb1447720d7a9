/** Says what is wrong, and names the dialog that says it. */
export const unavailableText = {
  id: 'TFBIZ3',
  defaultMessage: 'Online ordering is currently unavailable at this address.',
} as const;
