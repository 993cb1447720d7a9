export const RefundStatus = {
  FULL: 'full',
  PARTIAL: 'partial',
  NONE: 'none',
} as const;

export type RefundStatus = (typeof RefundStatus)[keyof typeof RefundStatus];
