/**
 * Holds the texts of the bar's parts by translation id, with a default for missing translations.
 * NavbarLoyaltyCta fills {points}, so both must use the same name. Labels starting with "Header |"
 * are for screen readers, not for display.
 */
export const messages = {
  gift: { id: 'pxnExI', defaultMessage: 'Gift' },
  giftA11y: { id: '+9Tz8T', defaultMessage: 'Header | Gift' },
  loyalty: { id: 'C5ntgI', defaultMessage: 'Rewards' },
  loyaltyWithPoints: { id: 'GIKZ2d', defaultMessage: 'Rewards • {points} points' },
  loyaltyA11y: { id: '0z3Mfu', defaultMessage: 'Header | Loyalty' },
  menu: { id: 'RVt9xS', defaultMessage: 'Menu' },
  menuA11y: { id: 'sBzhLo', defaultMessage: 'Header | Menu' },
  homeA11y: { id: 'DGGJMJ', defaultMessage: 'Header | Home' },
  order: { id: '3+AKkx', defaultMessage: 'Order' },
  orderA11y: { id: 'Ai/aSh', defaultMessage: 'Header | Order' },
  bagA11y: { id: '9WCIkL', defaultMessage: 'Header | Bag' },
  accountA11y: { id: 'iuCBAR', defaultMessage: 'Header | Account' },
} as const;
